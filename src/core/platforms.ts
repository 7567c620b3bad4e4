import { readNumbers } from './text/lists';
import { Vars } from './Vars';

/** Whether the player's platform is in a list of numbers joined by "#". */
export const onPlatform = (platforms: string | null | undefined): boolean =>
    Boolean(platforms) && readNumbers(platforms ?? '').includes(Vars.platform);
