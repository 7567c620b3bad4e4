/*
 * Builds the gallery scenes of the touch layout and supplies the sample world that the mouse
 * scenes reuse. fill replaces the entity lookups and writes player, skill and bag data; layGround
 * and showAllButtons complete the setting before the main screen opens. crowd then switches on
 * what both layouts can show at once, by changing shared state first and sending the matching
 * notification afterwards. Replaced lookups, classes and opening levels are put back when the
 * place is disposed, so these handlers must be registered with the place that owns the scene.
 */
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { constants } from '#core/constants';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { emIns, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { classes } from '#ui/classes';
import { UIBase } from '#ui/UIBase';
import { ARpgBuffVO } from '#world/buffs/ARpgBuffVO';
import { MonsterObject } from '#world/entities/objects/MonsterObject';
import { PlayerObject } from '#world/entities/objects/PlayerObject';
import { H5HomeUIDownCtrl } from '../bars/H5HomeUIDownCtrl';
import type { HomeUiDownCtrl } from '../bars/HomeUiDownCtrl';

const TOWN = 10010;
const TILE = { width: 512, height: 256, columns: 6 };
const [PLAYER, MONSTER] = [6, 4];
const [SKILL, ITEM] = [1, 2];
/** One buff. */
const burning = () => ({ 1: Object.assign(new ARpgBuffVO(), { buffId: 1, id: Long.createLongFromNumber(1) }) });

/** Somebody on the map. */
const stand = (fighterObject: PlayerObject | MonsterObject, entityType: number) => ({
    uid: fighterObject.uid,
    realUid: fighterObject.id,
    entityType,
    fighterObject,
    gameObject: fighterObject,
    x: fighterObject.x,
    y: fighterObject.y,
    gridX: Math.floor(fighterObject.x / 48),
    gridY: 20,
});

/**
 * The id sets both identity and position: id 2 stands at x 1500 + 120 = 1620, which gives gridX
 * floor(1620 / 48) = 33. Values in more are assigned last and override the defaults, but uid and
 * grid are read from the finished object.
 */
const player = (id: number, name: string, more: Partial<PlayerObject> = {}) => {
    const uid = Long.createLongFromNumber(id);
    const record = { id: uid, uid: uid.toString(), name, career: 1, truehp: 800, delayhp: 800, maxHp: 1000 };
    return stand(Object.assign(new PlayerObject(), record, { x: 1500 + 60 * id, y: 1000 }, more), PLAYER);
};

const monster = (id: number, row: number, more: Partial<MonsterObject> = {}) => {
    const uid = Long.createLongFromNumber(id);
    const config = cm.monster[row];
    // Without a table row, spreading undefined adds nothing, so config is left as MonsterObject
    // set it up instead of being overwritten with undefined.
    const record = { id: uid, uid: uid.toString(), truehp: 640, delayhp: 640, maxHp: 1000, ...(config && { config }) };
    return stand(Object.assign(new MonsterObject(), record, { x: 1700 + 30 * id, y: 900 + 40 * id }, more), MONSTER);
};

/**
 * These are functions so that each call yields a fresh entity with its own buff list.
 */
export const target = {
    boss: () => monster(31, 1201, { ownerName: '关云长', arpgBuffList: burning() }),
    player: () => player(9, '燕人张翼德', { career: 2, arpgBuffList: burning(), foreverBuffer: [1] }),
};

/** The own player with his skills, things and money, and people around him; the sample town lies below. */
export function fill(place: Group, map = TOWN): void {
    // The imported object is changed in place, so a shallow copy of its members has to be taken
    // before they are replaced below.
    const before = { ...emIns };
    const wasMobile = Capability.mobileUI;
    place.onDispose(() => {
        Object.assign(emIns, before);
        Capability.mobileUI = wasMobile;
    });
    Capability.mobileUI = true;
    const own = player(1, '云瑶', { trueInner: 420, delayInner: 420, maxInner: 600 });
    const all = <T extends { uid: string }>(entities: T[]): Dict<T> =>
        Object.fromEntries(entities.map(entity => [entity.uid, entity]));
    const players = [own, player(2, '赵子龙'), player(3, '黄忠')];
    Object.assign(emIns, {
        firstPlayer: own,
        // The dictionary is new on each call but holds the same three players, so a change to one
        // of them lasts. Monsters are built anew on each call, so changes to them do not.
        getAllPlayer: () => all(players),
        getAllMonster: () => all([1101, 1103, 1107, 1109].map((row, at) => monster(11 + at, row))),
        getAllNpc: () => ({}),
        // Looks among the players alone; the uid of a sample monster gives undefined.
        getEntity: (uid: string) => players.find(one => one.uid === uid),
        selectEntity() {},
    });
    gd.map.curMapId = map;
    Object.assign(gd.player, { career: 2, sex: 2, roleName: '云瑶', level: 86, uid: own.realUid });
    Object.assign(gd.player, { exp: Long.createLongFromNumber(4520), upgrade: Long.createLongFromNumber(10_000) });
    gd.player.attribute = { 93: 2460, 29: 1200, 32: 2500, 50: 3200, 116: 45, 1093: 800, 118: 11_000 };
    const skills = Object.keys(cm.skill).map(Number);
    // At most seven keys for nine slots: slots 20 to 26 can hold skills, 27 and 28 fall back to
    // param 0, and 27 is then replaced by the item below.
    const keys = [10101, ...skills.filter(id => id > 12000 && id < 13000).slice(0, 6)];
    gd.player.mSkillHandDic = Object.fromEntries(
        Array.from({ length: 9 }, (_, at) => [20 + at, { index: 20 + at, type: SKILL, param: keys[at] ?? 0 }]),
    );
    gd.player.mSkillHandDic[27] = { index: 27, type: ITEM, param: 2001 };
    Object.assign(gd.bag, { cqb: 1_286_400, allmoney: 3520, emptyItemGridCount: 30 });
    // The grid index doubles as lid and must equal the key under which the potion is stored in
    // handItems.
    const potion = (itemId: number, count: number, gridIndex: number) =>
        Object.assign(new BagEquipGridData(), { itemId, count, gridIndex, lid: Long.createLongFromNumber(gridIndex) });
    Object.assign(gd.bag.handItems, { 10001: potion(2001, 8, 10001), 10002: potion(407, 40, 10002) });
}

/** Every button is shown, also those whose windows are still to come. */
export function showAllButtons(place: Group): void {
    const { find } = classes;
    // The copy comes first because the table itself is emptied, not replaced: code that already
    // holds a reference to it sees the change and later the restored rows.
    const closed = { ...cm.open_level };
    for (const uiType of Object.keys(closed)) delete cm.open_level[uiType];
    // A name without a class gets the plain UIBase, so its button has a window to refer to. The
    // four names in the pattern stay undefined, so that they still count as having no class.
    classes.find = name =>
        find(name) ?? (/^(?:H5RightActiveCtrl|ChatMinCtrl|ChatPagePanel|BagFullTip)$/.test(name) ? undefined : UIBase);
    place.onDispose(() => {
        classes.find = find;
        Object.assign(cm.open_level, closed);
    });
}

/** The town below the screen, as the player sees it. */
export function layGround(place: Group): void {
    const ground = new Group();
    for (let row = 0; row < 5; row++)
        for (let column = 0; column < 4; column++) {
            // Tiles are numbered from 1, six to a row, and the first two rows are skipped: row 0,
            // column 0 is 2 * 6 + 0 + 1 = 13, and row 4, column 3 is 40. The 4 by 5 tiles reach
            // from (-60, -80) to (1988, 1200), which covers a stage of 1920 x 1080.
            const tile = new Image(`resource/assets/map/${TOWN}/${(row + 2) * TILE.columns + column + 1}.jpg`);
            ground.addChild(Object.assign(tile, { x: column * TILE.width - 60, y: row * TILE.height - 80 }));
        }
    place.addChild(ground);
    // The ground was added last and would cover the rest; moving its view to index 1 leaves just
    // the view at index 0 below it.
    place.view.setChildIndex(ground.view, 1);
}

const open =
    (more: (bar: H5HomeUIDownCtrl) => void = () => {}) =>
    (place: Group): void => {
        fill(place);
        layGround(place);
        showAllButtons(place);
        uim.show(UIType.MainUICtrlB);
        const bar = uim.getUI(UIType.H5HomeUIDownCtrl);
        // The callback is skipped when the lower bar is absent or of another class, so it can rely
        // on the members of this one.
        if (bar instanceof H5HomeUIDownCtrl) more(bar);
    };

/** Whatever can be on both screens at the same time. */
export function crowd(bar: H5HomeUIDownCtrl | HomeUiDownCtrl): void {
    const { player, arpgInst, zuoqi, angler } = gd;
    for (const name of ['email', 'invite', 'friend', 'apply', 'spboss'] as const) bar.remind(name, true);
    for (const control of [bar.btn_npcTips, bar.btn_wa, bar.btn_call, bar.grp_zhaoJi]) control.visible = true;
    bar.btn_npcTips.label = '对话';
    angler.strengthHint = true;
    // Replaced before the notification below, so that listeners asking for the red dots get the
    // new answer.
    angler.checkCompoundAngler = () => true;
    angler.sendNotif(Notif.redDotsChanged);
    Object.assign(arpgInst, { SlaveState: 2, autoFightType: 1 });
    Object.assign(zuoqi, { zuoqiInfo: { titleId: 1 } });
    const strike = (): void => {
        // The own player has the lowest uid and comes first among the values, so slice(1) leaves
        // the others as attackers.
        for (const { uid, fighterObject } of Object.values(emIns.getAllPlayer()).slice(1))
            arpgInst.UpdateAttackYou(uid, fighterObject.name);
    };
    // One strike right away, so that the attackers are there before the first interval has passed;
    // the timer then repeats it.
    strike();
    bar.every(1000, strike);
    player.settingDic[1178] = { id: 1178, state: false, state1: false, value: 0, value2: 0 };
    arpgInst.sendNotif(Notif.summonStateChanged);
    zuoqi.sendNotif(Notif.mountChanged);
    arpgInst.sendNotif(Notif.ownHpChanged);
    player.sendNotif(Notif.autoModeChanged, 1);
    arpgInst.sendNotif(Notif.targetSelected, target.boss() as never);
    // The sample map is 10010, not one of the digging maps, so MainUICtrlBase starts the ring
    // without asking for the cost of a dig.
    arpgInst.sendNotif(Notif.progressStarted, { totalTime: 10, limitTime: 4, typeStr: '占领中' });
}

function crowdScreen(bar: H5HomeUIDownCtrl): void {
    // Server time is divided down to seconds, so this ends 75 seconds from now; it has to be set
    // before the notification that makes views read it.
    gd.player.reviveBuffCd = DateUtil.serverNow() / 1000 + 75;
    crowd(bar);
    gd.arpgInst.sendNotif(Notif.reviveCooldownChanged);
    gd.angler.sendNotif(Notif.redDotsChanged);
    for (const button of [bar.btn_role, bar.btn_bag]) bar.updateHint(button, true);
}

export default windowScene('Hud', {
    quiet: open(),
    busy: open(crowdScreen),
    windows: open(bar => {
        bar.showOrHideTween();
        for (const button of [bar.btn_skill, bar.btn_union, bar.btn_jingjie]) bar.updateHint(button, true);
    }),
    'fight modes': open(bar => bar.modes.onChangeMSTween()),
    resting: open(() => {
        gd.skill.skillCDs[12011] = clock.now + 8400;
        gd.player.sendNotif(Notif.cooldownStarted, { type: 1, param: 12011 });
    }),
    'full bag': open(bar => {
        Object.assign(gd.bag, { emptyItemGridCount: 2, bagFullTipTag: true });
        bar.updateBag();
    }),
    'about to fall': place => {
        open()(place);
        uim.show(UIType.LowHpTips);
    },
    'in danger': open(() => {
        // The limit of 30 means 30 / 100: 120 of 1000 points is 0.12 and counts as danger, while
        // the usual 800 would be 0.8. Limit and points must both be set before ownHpChanged is
        // sent.
        constants.HpTipsSet = [30, 50];
        Object.assign(emIns.firstPlayer?.fighterObject ?? {}, { delayhp: 120 });
        gd.arpgInst.sendNotif(Notif.ownHpChanged);
    }),
    'another player': open(() => gd.arpgInst.sendNotif(Notif.targetSelected, target.player() as never)),
});
