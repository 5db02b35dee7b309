/** Will offer to keep the place of arrival as home; opens nothing yet. */
export function DrivingAgentAddHomeBottomSheet() {
  return null;
}

DrivingAgentAddHomeBottomSheet.open = () => {};
