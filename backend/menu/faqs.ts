import type { CustomerCenterFaq } from '@/api/rest/driver.types';

const CATEGORIES = { service: 1, car: 2, account: 3 };

const faq = (category: keyof typeof CATEGORIES, question: string, answer: string): CustomerCenterFaq => ({
  question,
  // The service's name for the answer.
  asked: answer,
  frequentlyAskedQuestionCategory: { frequentlyAskedQuestionCategoryId: CATEGORIES[category] },
});

export const faqs = [
  faq(
    'service',
    '대리운전 요금은 어떻게 정해지나요?',
    '출발지와 도착지의 거리, 시간대에 따라 정해져요. 호출 전에 예상 요금을 확인할 수 있어요.',
  ),
  faq(
    'service',
    '주변 주유소 가격은 언제 갱신되나요?',
    '하루에 여러 번 갱신돼요. 주유소 사정에 따라 실제 가격과 다를 수 있어요.',
  ),
  faq(
    'car',
    '차량 번호가 바뀌었어요.',
    '직접 입력한 차량은 더보기 &gt; 내차목록 &gt; 정보 수정하기에서 번호를 고칠 수 있어요. 소유주 이름으로 조회한 차량은 새 번호로 다시 등록해 주세요.',
  ),
  faq('car', '가족 차도 등록할 수 있나요?', '차량 번호와 소유주 이름을 알면 등록할 수 있어요.'),
  faq('account', '비밀번호를 잊어버렸어요.', '이메일로 로그인 &gt; 비밀번호 찾기에서 재설정 메일을 받아 주세요.'),
  faq('account', '탈퇴하면 기록은 어떻게 되나요?', '차량 정보와 지출 기록이 모두 지워지고 되돌릴 수 없어요.'),
];
