export type OwnerType = 'personal' | 'corporation';

type OwnerTypeTexts = { ownerType: OwnerType; title: string; description: string; placeholder: string };

export const ownerTypes: OwnerTypeTexts[] = [
  {
    ownerType: 'personal',
    title: '개인',
    description: '국토부 전산 소유주와 일치해야 해요. 공동명의 차량은 대표자명으로 입력해주세요.',
    placeholder: '개인 소유자명을 입력해주세요',
  },
  {
    ownerType: 'corporation',
    title: '리스/법인',
    description: '국토부 전산 소유주와 일치해야 해요. (주), 주식회사 단어까지 모두 입력해주세요.',
    placeholder: '리스 또는 법인명을 입력해주세요',
  },
];
