import { state, USER_ACCESS_TOKEN } from '@/core/atoms';
import { navigator } from '@/core/navigation';
import type { TypedPhone } from '../buyer/useBuyerInfo';
import type { Answers } from './applyForm';

type Kept = { answers: Answers; phone: TypedPhone };

let kept: { request: string; form: Kept } | undefined;
state.sub(USER_ACCESS_TOKEN, () => {
  kept = undefined;
});

/** The first step that is open: as long as it is, the person is at the same request. */
const thisRequest = () =>
  navigator.getRootState()?.routes.find(({ name }) => /^NewCar(Purchase|Choice)/.test(name))?.key ?? '';

/** What was filled in before the person went back to choose another colour, say. */
export const keptForm = () => (kept?.request === thisRequest() ? kept.form : undefined);

export const keepForm = (form: Kept) => {
  kept = { request: thisRequest(), form };
};
