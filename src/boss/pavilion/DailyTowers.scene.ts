/*
 * Sets up gallery scenes for the reincarnation tower, the gold pavilion, the imperial order and
 * the floor reward. Each scene first lends the table rows its window needs, then plays in a server
 * message or sets the instance, and opens the window last, so that the data is there at the first
 * drawing. The small factories return one scene for each state.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';

const [CARD, PASS, BOX, MONSTER, ORDER] = [150, 151, 3202, 1223, 5];

/**
 * Adds a row for as long as the scene lives. Disposal deletes the key and does not put back an
 * earlier value, so the key should be free beforehand.
 */
function lend(place: Group, table: object, key: number, value: object): void {
    Object.assign(table, { [key]: value });
    place.onDispose(() => Reflect.deleteProperty(table, key));
}

function prepare(place: Group): void {
    gd.player.level = 9;
    Object.assign(gd.map, { config: row('map', { landid: 1 }) });
    lend(place, cm.recharge, CARD, row('recharge', { desc: '轮回令', rmb: 30 }));
    lend(place, cm.recharge, PASS, row('recharge', { desc: '金阁令', rmb: 30 }));
    // Land 1 matches the map set above, which makes 76 the side hall and 77 the main hall.
    lend(place, cm.global, 43003, row('global', { value: '1#76#77' }));
    for (const id of [76, 77])
        lend(place, cm.duplicate, id, row('duplicate', { id, showRewards: String(BOX), tips: '金阁偏殿' }));
    lend(
        place,
        cm.huangbanglingCfg,
        ORDER,
        row('huangbanglingCfg', { cost: '6#50', reward: String(BOX), aidReward: '3201' }),
    );
}

/**
 * The fields in `more` are spread last and replace the defaults, so a scene names only what
 * differs.
 */
const tower = (more: object) => (place: Group) => {
    prepare(place);
    receive(240002, {
        actState: 0,
        layer: 4,
        count: 3,
        recState: 0,
        totalCount: 10,
        landID: 0,
        condition: '',
        reward: '499#2000&2001#5&407#2',
        ...more,
    });
    uim.show(UIType.LunhuitaPop);
};

const pavilion = (param: string[], isActive: boolean) => (place: Group) => {
    prepare(place);
    // The panel asks for a count above 0, so one purchase opens sweeping and an empty record keeps
    // it closed.
    gd.player.rechargeInfo = isActive ? { [PASS]: 1 } : {};
    receive(206012, { param, sweep: false });
    uim.show(UIType.CangJinGePop);
};

/**
 * The window treats states above 2 as done, so 2 gives the countdown and 3 the claim buttons.
 */
const order = (state: number) => (place: Group) => {
    prepare(place);
    // The order's time is in seconds, hence the division; it lies 1234 seconds ahead, so the
    // countdown has something to show.
    const time = Math.floor(DateUtil.serverNow() / 1000) + 1234;
    receive(242004, {
        configId: ORDER,
        monsterConfigId: MONSTER,
        state,
        time,
        type: 1,
        killCount: 3,
        aidCount: 0,
        refreshCount: 0,
        linkID: '',
    });
    uim.show(UIType.HuangBangPop);
};

export default windowScene('DailyTowers', {
    'reincarnation, ready': tower({}),
    'reincarnation, reward waits': tower({ recState: 1, actState: 1 }),
    'reincarnation, elsewhere': tower({ landID: 2 }),
    'reincarnation, all done': tower({ count: 0, recState: 2, actState: 1 }),
    'pavilion, closed sweeping': pavilion([], false),
    'pavilion, main hall used': pavilion(['77#1'], true),
    'order runs': order(2),
    'order is done': order(3),
    'floor reward': place => {
        prepare(place);
        // The result window gets no message here; the current instance is set to the side hall
        // lent by prepare.
        gd.arpgInst.cfgId = 76;
        uim.show(UIType.ResultPop);
    },
});
