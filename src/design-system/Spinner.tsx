import { KVAnimation, type KVAnimationProps } from './KVAnimation';

export const Spinner = (props: KVAnimationProps) => (
  <KVAnimation animation="spinner" loop width={24} height={24} {...props} />
);
