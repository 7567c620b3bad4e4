import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { MONSTER } from '../../../content/tables/monsters';

/** The card, and the recharge that it stands for. */
export const [CARD, PRODUCT] = [3432, 1];
const RECHARGES = 12;

/** A card that is worth a small recharge. */
export default content(() => ({
    things: {
        [CARD]: {
            name: '充值卡',
            quality: 'orange',
            icon: 404,
            typeText: '凭证',
            stack: 99,
            kind: 3,
            useType: RECHARGES,
            useParameter: `0#0#${PRODUCT}`,
            description: '使用后等同于充值6元。',
        },
    },
    drops: { [MONSTER.boss]: [loot(CARD, 0.1)] },
}));
