export { GNBListScreen } from './GNBListScreen';
