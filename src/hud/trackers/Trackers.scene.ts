/*
 * Stages the panel at the left edge for the gallery, once for each kind of instance, without a
 * server. Each scene lends rows to the config tables, fills the shared state of the instance,
 * opens the panel and then plays what the server would say. The lent rows are deleted when the
 * group is disposed of, while the values put into `gd` stay until something else overwrites them.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { HomeRightActiveType, type Kind } from '#core/registries/mapEvents';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { fill } from '../main/Hud.scene';

const [CAVE, WAVE, BOX, GIFT] = [61, 9, 3101, 2001];
/**
 * Whole seconds of the server's time, since it is given in milliseconds and the end times here
 * count in seconds.
 */
const now = (): number => Math.floor(DateUtil.serverNow() / 1000);
const id = (value: number): Long => Long.createLongFromNumber(value);

/** The panel at the left edge inside an instance of this kind. `tell`: what the server says then. */
const inside =
    (kind: Kind, tell: () => void = () => {}, instance: Partial<Row<'duplicate'>> = {}, cfgId = CAVE) =>
    (place: Group): void => {
        fill(place);
        const { curMapId } = gd.map;
        // Adds a row under its key for as long as the group lives, and ties its removal to the
        // group's disposal.
        const lend = (table: object, key: number, value: object): void => {
            Object.assign(table, { [key]: value });
            place.onDispose(() => Reflect.deleteProperty(table, key));
        };
        // `instance` is spread last, so a scene can replace any of these defaults or add to them,
        // as the vault does with `mWaveid`.
        const fields = { mapId: curMapId, totalTime: 900, showRewards: String(BOX), tips: '轮回塔·三层', ...instance };
        lend(cm.duplicate, cfgId, row('duplicate', { duplicateType: HomeRightActiveType[kind], ...fields }));
        lend(cm.monsterWave, WAVE, row('monsterWave', { mid: 1201, count: 12 }));
        lend(cm.monsterWave, CAVE, row('monsterWave', { mid: 1201, count: 12 }));
        lend(cm.dailyActivityTime, 4, row('dailyActivityTime', { overTime: 1439 }));
        lend(cm.tongtian, 100002, row('tongtian', { num: 2, rewards: `${GIFT}#5&407#2` }));
        lend(cm.sbkRewardpoint, 1, row('sbkRewardpoint', { id: 1, point: 50, reward: `${GIFT}#5&407#2` }));
        // Begun 100 seconds ago and ending in 800, which together make the `totalTime` of 900
        // above.
        Object.assign(gd.arpgInst, { cfgId, createTime: now() - 100, endTime: now() + 800 });
        Object.assign(gd.arpgInst, { jianjiMonsterInfo: { monsterTimes: 4, monsterCount: 12 } });
        // The panel is opened before `tell` runs, so the notices sent there reach a tracker that
        // is already up.
        uim.show(UIType.H5RightActiveCtrl);
        tell();
    };

/**
 * `info` comes last and wins over the defaults: the first scene sets only the time of the next
 * wave and keeps an owner of zero, the second does the reverse.
 */
const phantoms = (info: object) => (): void => {
    gd.boss.fireMonkeyInfo = { wave: 2, nextWaveTime: 0, buffOwner: Long.Zero, skillOwner: '', ...info };
    gd.boss.sendNotif(Notif.fireMonkeyChanged);
};

function besiege(): void {
    const place = (rank: number, roleName: string, score: number) => ({
        rid: rank === 4 ? gd.player.uid : id(50 + rank),
        rank,
        roleName,
        score,
        level: 60,
        unionName: '桃园',
    });
    // Deliberately out of order and with one entry of rank 0, who has no place yet. Rank 4 gets
    // the player's own uid, and his 66 points agree with `personScore` below.
    const all = [place(0, '孙乾', 0), place(2, '张翼德', 180), place(1, '关云长', 210), place(4, '云瑶', 66)];
    Object.assign(gd.union, { sbkAllPersonList: all });
    Object.assign(gd.union, { warlordUnion: { unionId: id(3), unionName: '桃园', openPalace: 1 } });
    Object.assign(gd.inst, { sbkScore: { hasReward: [], personScore: 66 } });
    gd.union.sendNotif(Notif.siegeRanksArrived);
    gd.inst.sendNotif(Notif.siegeScoreChanged);
    gd.union.sendNotif(Notif.castleHolderArrived);
}

export default windowScene('Trackers', {
    'phantoms, next wave': inside('FireMonkey', phantoms({ nextWaveTime: now() + 45 })),
    'phantoms, clue taken': inside('FireMonkey', phantoms({ buffOwner: id(9), skillOwner: '燕人张翼德' })),
    'sponsored boss': inside('zanzhutiaozhan'),
    tower: inside('lunhuita', () => receive(240007, { state: 0, cfgID: CAVE })),
    instance: inside('zombieKingdup'),
    vault: inside('CangJinGe_PD', () => {}, { mWaveid: '1&2&3&4&5&6' }),
    extreme: inside('jixiantiaozhan', () => receive(290009, id(1_250_000)), {
        mWaveid: String(WAVE),
    }),
    'road to heaven': inside('TongTianRoad', () => {
        Object.assign(gd.tongtianroad, { cfgId: 100001, yestConfigId: 100001, receive: 0 });
        // The panel was already shown before these values were set, so it is shown once more with
        // them in place.
        uim.show(UIType.H5RightActiveCtrl);
    }),
    abyss: inside('shenyuan', () => {
        gd.arpgInst.shenYuanTime = { result: 0, endTime: now() + 25 };
        gd.nest.updateProgress({ wave: 3, totalWave: 10, totalCount: 20, killCount: 6 });
    }),
    defence: inside('chuanqitafang', () => {
        gd.chuanqitafang.chuanqitafangInfo = { scroe: 0, wave: 4, hp: 18, monsterCount: 9 };
        gd.chuanqitafang.sendNotif(Notif.towerDefenceChanged);
    }),
    siege: inside('sbk', besiege),
});
