import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { inWindow, receive, windowScene } from '#main/gallery';
import { equipmentId } from '../../../content/tables/items/equipment';
import { MojinPanel } from './MojinPanel';

const PER_FACTION = 4;
/** Any piece of gear. */
const PIECE = equipmentId(1, 1, 3);
const SKILLS = ['分金定穴', '望气寻龙', '搬山填海', '力拔千钧'];

/** `level`: the player's own one. */
const open =
    (level: number, then: (panel: MojinPanel) => void = () => {}) =>
    (place: Group): void => {
        const lend = (table: object, key: number, value: object): void => {
            Object.assign(table, { [key]: value });
            place.onDispose(() => Reflect.deleteProperty(table, key));
        };
        gd.player.level = 9;
        for (let at = 0; at <= 4 * PER_FACTION; at++) {
            const type = Math.max(1, Math.ceil(at / PER_FACTION));
            const rank = at && ((at - 1) % PER_FACTION) + 1;
            lend(
                cm.mojin,
                at,
                row('mojin', {
                    level: at,
                    type,
                    rank,
                    nextlevel: at < 4 * PER_FACTION ? at + 1 : 0,
                    condition: type > 2 ? '10' : '4',
                    cost: `2001#${at + 1}`,
                    itemid: PIECE,
                    effectid: 0,
                    showattribute: at ? `1#${40 * at}|3#${2 * at}|4#${3 * at}` : '',
                    text: rank === PER_FACTION ? '探墓奖励增加10%' : '',
                    des: `${SKILLS[type - 1]}：攻击时有几率使目标定身${rank}秒。`,
                }),
            );
        }
        for (const type of [1, 2, 3, 4]) lend(cm.mojinType, type, [row('mojinType', { level: type * PER_FACTION })]);
        const panel = new MojinPanel();
        inWindow(() => panel)(place);
        receive(291004, { type: 1, level });
        then(panel);
    };

export default windowScene('MojinPanel', {
    beginner: open(0),
    'second faction': open(6),
    'highest rank': open(16),
    factions: open(6, panel => panel.showFactions()),
});
