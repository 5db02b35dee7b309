import type { SocialAccount, SocialSignIn } from './socialSignIn.types';
import { SocialSignInCancelled } from './socialSignInErrors';

/** The accounts of the test services. The local back end knows their ids and addresses. */
const testAccounts = [
  { id: 'hana', name: '최하나', mail: 'hana@kavrin.test' },
  { id: 'doyun', name: '한도윤', mail: 'doyun@kavrin.test' },
  { id: 'minjun', name: '김민준', mail: 'minjun@kavrin.test' },
  { id: 'jiho', name: '정지호' },
];

const STYLE = `
  dialog.sign-in { box-sizing: border-box; width: 300px; padding: 20px; border: 0; border-radius: 16px; font: 15px/1.5 Pretendard, sans-serif }
  dialog.sign-in::backdrop { background: rgb(0 0 0 / 50%) }
  dialog.sign-in h2 { margin: 0 0 12px; font-size: 17px }
  dialog.sign-in button { display: block; width: 100%; padding: 10px 0; border: 0; background: none; text-align: left; font: inherit }
  dialog.sign-in small { display: block; color: #6b7280 }`;

/** Stands in for the services' own windows. */
const chooseAccount = (provider: string, service: string) =>
  new Promise<SocialAccount>((resolve, reject) => {
    const dialog = document.createElement('dialog');
    dialog.className = 'sign-in';
    const rows = testAccounts.map(
      ({ id, name, mail }) =>
        `<button value="${id}">${name}<small>${mail ?? '이메일을 알려주지 않음'}</small></button>`,
    );
    dialog.innerHTML = `<style>${STYLE}</style><form method="dialog"><h2>${service} 계정 선택</h2>
      ${rows.join('')}<button value="">취소</button></form>`;
    // Escape closes this window only, not the one below it.
    dialog.addEventListener('keydown', (event) => event.stopPropagation());
    dialog.addEventListener('close', () => {
      dialog.remove();
      const account = testAccounts.find(({ id }) => id === dialog.returnValue);
      if (!account) return reject(new SocialSignInCancelled());
      resolve({ providerId: `${provider}-${account.id}`, mail: account.mail, name: account.name });
    });
    document.body.append(dialog);
    dialog.showModal();
  });

export const socialSignIn: SocialSignIn = {
  kakao: () => chooseAccount('kakao', '카카오'),
  google: () => chooseAccount('google', 'Google'),
  apple: () => chooseAccount('apple', 'Apple'),
};
