import { carAnimations } from './animations/cars';
import { signAnimations } from './animations/signs';

export const animations = { ...signAnimations, ...carAnimations };
