import { type BaseModalParams, dialogHost } from '@/core/dialog';

const CHAUFFEUR_ERROR: BaseModalParams = {
  title: '오류가 발생했어요',
  desc: '일시적인 장애이거나 네트워크 문제일 수 있어요. 잠시후 다시 이용해주세요.',
  confirmTitle: '확인',
};

/** The dialog after a failed request to the chauffeur service. */
export const showChauffeurError = () => dialogHost.open(CHAUFFEUR_ERROR);
