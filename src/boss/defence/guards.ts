import { cm } from '#core/cm';
import { globalText } from '#core/globalValue';
import { readNumbers } from '#core/text/lists';

/** The setting of both kinds of guards. */
const GUARDS = 43306;

interface GuardKind {
    /** The score that summons one. */
    readonly price: number;
    readonly most: number;
}

/** Low guards, and high ones. */
export const guardKinds = (): readonly GuardKind[] =>
    globalText(GUARDS)
        .split('|')
        .map(entry => {
            const [, price = 0, most = 0] = readNumbers(entry);
            return { price, most };
        });

export const waveCount = (): number => Object.keys(cm.mongenGame).length;

/** How many come with a wave; `undefined`: there is no such wave. */
export const monstersOf = (wave: number): number | undefined =>
    cm.mongenGame[wave]?.reduce((sum, { number }) => sum + number, 0);
