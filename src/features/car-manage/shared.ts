export { connectedSettingWrite, useConnected } from './connected/useConnected';
export { InspectionGuide } from './driving-log/InspectionGuideBottomSheet';
export { PeriodBottomSheet } from './driving-log/PeriodBottomSheet';
export { usePeriod } from './driving-log/periods';
export { useInspectionList } from './inspection/queries';
export { DailyKeypadScreen } from './keypad/DailyKeypad';
export { useKeypad } from './keypad/useKeypad';
