/*
 * Solid colours and metals shared by the figures: the constants are made once at load, while the
 * two functions call `material` anew each time, with a default colour.
 */
import { material } from '../render/Material';

export const gold = material('#d9a441', { gloss: 1.1, shadow: '#4a1d1a' });
export const steel = material('#9fb0bf', { gloss: 1.2, shadow: '#1c2240' });
export const jade = material('#6fc2a0', { gloss: 0.9 });
export const bone = material('#f4ead2');

export const skinOf = (colour = '#f2c096') => material(colour, { shadow: '#7a2f3a' });
export const metalTrim = (colour = '#d9a441') => material(colour, { gloss: 1, shadow: '#4a1d1a' });
