import { KVAnimation, type KVAnimationProps } from './KVAnimation';
import { WaitSign } from './Loading';

export const Spinner = (props: KVAnimationProps) => (
  <WaitSign>
    <KVAnimation animation="spinner" loop width={24} height={24} {...props} />
  </WaitSign>
);
