/*
 * Defines a title for each face of a die and the two prices at which a throw is sold. Title ids
 * run on from `FIRST_TITLE`, and the server works out the id from the face alone, so the names
 * must stay in the order of the faces.
 */
import { content } from '../../../content/feature';
import { EFFECT } from '../../../content/tables/effects';
import { ITEM } from '../../../content/tables/items/ids';

/**
 * Face 4 stands at place 3 and so has title 1024.
 */
const NAMES = ['一点骰王', '双星骰王', '三元骰王', '四喜骰王', '五福骰王', '六合骰王'];
/** The title of the king of the first face; those of the others follow it. */
export const FIRST_TITLE = 1021;
/**
 * Both amounts are also what the server charges, so the price shown and the price paid change
 * together.
 */
export const [INGOTS, TALISMANS] = [5, 30];
const TITLE = 2;

/** Three dice; whoever throws three equal faces is their king. */
export default content(() => ({
    tables: {
        title: Object.fromEntries(
            NAMES.map((name, at) => [
                FIRST_TITLE + at,
                {
                    id: FIRST_TITLE + at,
                    type: TITLE,
                    name,
                    index: at + 1,
                    quality: 5,
                    attribute: '1#200',
                    specially: EFFECT.diceKing,
                    position: '0#-95',
                    showText: `掷出三个${at + 1}点者所得`,
                },
            ]),
        ),
        lang: {
            2811: '掷出三个相同的点数，即为该点数的骰王。<br>每种点数只有一位骰王，后来者取而代之；成王者不再摇骰。',
            2816: '生命 +200',
        },
    },
    global: {
        43235: `${ITEM.ingots}#${INGOTS}|${ITEM.lingfu}#${TALISMANS}`,
        43236: NAMES.map((_, at) => FIRST_TITLE + at).join('#'),
        43237: '158',
    },
    opens: { 374: { 0: 4 }, 460: { 3: 4 } },
}));
