/**
 * The components of the newer screens in one import. This file loads with the app's first tab: add names one by one,
 * and no heavy component. `docs/ui-kit.md` says what is imported from elsewhere.
 */

export { DEFAULT_FILTER, ORDINAL_NUMBER_EXPRESSION } from '@/core/constants/codes';
export { TOAST_DURATION_TIME } from '@/core/constants/layout';
export { PRIVACY_AGREE_LIST } from '@/core/constants/texts';
export { ANIMATION_TOP_TAB_HEIGHT } from '../KVAnimatedTopTab';
export { AgreementSection } from './AgreementSection';
export { Bullet, unicode } from './Bullet';
export { Button } from './Button';
export { baseTheme } from './baseTheme';
export { CarCard } from './CarCard';
export { CarCardList } from './CarCardList';
export { CarouselDotList } from './CarouselDotList';
export { CONSULTING_PURCHASE_METHOD_TAB_LIST, REGEX } from './constants';
export { FieldSectionLayout } from './FieldSectionLayout';
export { FixedTransparentNavigation } from './FixedTransparentNavigation';
export { FullScreenModal } from './FullScreenModal';
export { carPriceText, formatMoneyToHundredMillion } from './formatMoneyToHundredMillion';
export { Icon } from './Icon';
export { InputValidation } from './InputValidation';
export { InputWrapper } from './InputWrapper';
export { ListItem } from './ListItem';
export { formatQueryKeys, hasLength } from './lists';
export { NOTION_POLICY_URL_PARAMS, SERVICE_TERMS_BASE_URL } from './policyPages';
export { INITIAL_RADIO_BOTTOM_SHEET_INFO, RadioBottomSheet } from './RadioBottomSheet';
export { ResultNotificationLayout } from './ResultNotificationLayout';
export { SectionLayout } from './SectionLayout';
export { selectModelToCarCardProps } from './selectModelToCarCardProps';
export { Tooltip } from './Tooltip';
export { HalfRoundTag, RectangleTag, RoundTag } from './tags';
export { useCheckBoxGroup } from './useCheckBoxGroup';
export { useNavigateScrollTop } from './useNavigateScrollTop';
export { useScrollToTarget } from './useScrollToTarget';
export { useSetStatusBar } from './useSetStatusBar';
export { useVisibleTracker } from './useVisibleTracker';
