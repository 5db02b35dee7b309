/** Stands in for every picture and font: for React Native, these are numbers. */
export default 1;
