import { Toast } from '@/design-system/Toast';
import { aboveStepButton } from './steps/StepButton';

export const tellOfMonthlyEntry = () =>
  Toast.info('manage', { text: '설정한 일자에 매월 등록할게요', containerStyle: aboveStepButton });
