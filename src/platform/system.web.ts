import { phone } from './door';
import type { System } from './system.types';

export const system: System = phone.system;
