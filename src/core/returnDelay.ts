import { gd } from './gd';
import { readNumbers } from './text/lists';

/** How long a monster stays away, in ms: "ms", or "ms#last day of the server|…". */
export function returnDelay(reliveDelay: string | number): number {
    const text = String(reliveDelay);
    if (!text.includes('#')) return Number(text) || 0;
    const entries = text.split('|').map(readNumbers);
    return entries.find(([, lastDay = 0]) => lastDay >= gd.serv.openDay)?.[0] ?? 0;
}
