import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { type Row, row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';

const [GUIDE, SWORDSMITH, STORYTELLER, TRAINER, JEWELLER, GAOLER] = [135, 136, 137, 138, 139, 140];
const TALK = {
    instances: 1,
    guilt: 5,
    jewels: 9,
    events: 10,
    training: 19,
    words: 11,
    members: 16,
    places: 18,
    things: 22,
    ruins: 23,
    heavens: 26,
};

const talk =
    (kind: number, id: number, more: Partial<Row<'npc'>> = {}, level = 10) =>
    (place: Group): void => {
        gd.player.level = level;
        place.onDispose(() => NpcDialogManager.Instance.closeTip());
        NpcDialogManager.Instance.showTips(kind, { ...(cm.npc[id] ?? row('npc')), ...more });
    };

export default windowScene('FunctionTalks', {
    places: talk(TALK.places, GUIDE),
    'places for a newcomer': talk(TALK.places, GUIDE, {}, 1),
    'one button': talk(TALK.places, GUIDE, { deliver: '', button: '进入跨服战场', param: '101#1' }),
    'only a farewell': talk(TALK.places, GUIDE, { deliver: '', button: '后会有期', depiction: '&路上小心。' }),
    things: talk(TALK.things, SWORDSMITH),
    heavens: talk(TALK.heavens, GUIDE, { depiction: '过五关，斩六将，云长千里走单骑。你可有此胆魄？' }),
    ruins: talk(TALK.ruins, GUIDE, {
        button: '进入遗迹&返回涿县',
        deliver: '2',
        depiction: '此乃上古遗迹，各方豪杰云集。',
    }),
    members: place => {
        const { wayGeter } = cm;
        cm.wayGeter = { 1: row('wayGeter', { name: '领取每日俸禄' }), 2: row('wayGeter', { name: '查看特权' }) };
        talk(TALK.members, GUIDE, { deliver: '1#2', wayGet: '1&2', depiction: '贵客临门，有失远迎。' })(place);
        place.onDispose(() => {
            cm.wayGeter = wayGeter;
        });
    },
    words: talk(TALK.words, STORYTELLER),
    training: talk(TALK.training, TRAINER),
    jewels: talk(TALK.jewels, JEWELLER),
    guilt: talk(TALK.guilt, GAOLER),
    instances: place => {
        const { duplicate } = cm;
        cm.duplicate = {
            1: row('duplicate', { id: 1, showName: '桃园试炼' }),
            2: row('duplicate', { id: 2, showName: '虎牢关', condition: '99999' }),
        };
        const depiction = '古战场煞气未散，进去的人多，出来的人少。&每日可入两次，子时重置。&十级以上，方可入内。';
        talk(TALK.instances, GUIDE, { duplicateId: '1#2', button: '进入次数&进入条件', depiction })(place);
        place.onDispose(() => {
            cm.duplicate = duplicate;
        });
    },
    events: place => {
        const { dailyActivityTime } = cm;
        cm.dailyActivityTime = { 5: row('dailyActivityTime', { id: 5, name: '世界首领', param: '103' }) };
        talk(TALK.events, GUIDE, { param: '5#0' })(place);
        place.onDispose(() => {
            cm.dailyActivityTime = dailyActivityTime;
        });
    },
});
