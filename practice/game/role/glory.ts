import type { Attributes, PracticeData } from '../data';
import type { Role } from '../Role';

const [FIRST, LAST] = [501, 508];

/** What the levels of the worn glory crystals give together. */
export const gloryGains = (data: PracticeData, { worn }: Role): Attributes =>
    data.gloryGains(
        Object.entries(worn).reduce(
            (sum, [position, { refined }]) =>
                Number(position) >= FIRST && Number(position) <= LAST ? sum + (refined?.chaoticPowerLevel ?? 0) : sum,
            0,
        ),
    );
