import { content } from '../../../content/feature';
import { EFFECT } from '../../../content/tables/effects';
import { loot } from '../../../content/tables/fighters';
import { attack, gains, life } from '../../../content/tables/growing';
import { cardOf } from '../../../content/tables/looks';
import { MONSTER } from '../../../content/tables/monsters';

/** Looks that cover the fighting spirit. */
const AURA = 200;
const AURAS = [
    { id: 1701, name: '赤龙斗气', effect: EFFECT.dragonOutfit, gain: attack(4), quality: 4, icon: 9062 },
    { id: 1702, name: '青龙斗气', effect: EFFECT.zodiacOutfit, gain: life(100), quality: 5, icon: 9066 },
];

/** Auras around players, each given by its card. */
export default content(() => ({
    tables: {
        title: Object.fromEntries(
            AURAS.map(({ id, name, effect, gain, quality }) => [
                id,
                {
                    id,
                    type: AURA,
                    name,
                    specially: effect,
                    model: String(effect),
                    quality,
                    index: id,
                    isShow: 1,
                    attribute: gains(...gain),
                    needItem: `${cardOf(id)}#1`,
                    showText: '击败首领获得其卡片',
                },
            ]),
        ),
        wayGeter: Object.fromEntries(AURAS.map(({ id, name }) => [cardOf(id), { name: `${name}卡`, iconLink: '2#4' }])),
    },
    things: Object.fromEntries(
        AURAS.map(({ id, name, icon }) => [
            cardOf(id),
            {
                name: `${name}卡`,
                quality: 'purple',
                icon,
                typeText: '外观',
                useType: 4,
                useParameter: id,
                description: `使用后获得外观${name}。`,
                ways: cardOf(id),
            },
        ]),
    ),
    global: { 43490: '4' },
    drops: { [MONSTER.boss]: AURAS.map(({ id }) => loot(cardOf(id), 0.2)) },
}));
