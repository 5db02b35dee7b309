import { phone } from './simulatedPhone';
import type { System } from './system.types';

export const system: System = phone.system;
