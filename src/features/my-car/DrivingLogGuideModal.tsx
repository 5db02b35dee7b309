/** Will invite to the first mileage entry after a registration; opens nothing yet. */
export function DrivingLogGuideModal() {
  return null;
}

DrivingLogGuideModal.open = () => {};
