import { blank, type Codec, type Sent, type Value } from './codecs';
import type { Args, GroupDef } from './group';
import { activityGroup } from './groups/ActivityModel';
import { autopatrolGroup } from './groups/AutopatrolModel';
import { backGroup } from './groups/BackModel';
import { bagGroup } from './groups/BagModel';
import { biqiGroup } from './groups/BiqiModel';
import { birthchartGroup } from './groups/BirthchartModel';
import { bookswordGroup } from './groups/BookswordModel';
import { bossGroup } from './groups/BossModel';
import { bourseGroup } from './groups/BourseModel';
import { buffGroup } from './groups/BuffModel';
import { calendarGroup } from './groups/CalendarModel';
import { canyonhegemonyGroup } from './groups/CanyonhegemonyModel';
import { chatGroup } from './groups/ChatModel';
import { cheatcheckGroup } from './groups/CheatcheckModel';
import { chongWuEquipGroup } from './groups/ChongWuEquipModel';
import { chongwuGroup } from './groups/ChongwuModel';
import { chuanqitafangGroup } from './groups/ChuanqitafangModel';
import { compoundGroup } from './groups/CompoundModel';
import { countGroup } from './groups/CountModel';
import { crossGroup } from './groups/CrossModel';
import { crossShabakeGroup } from './groups/CrossShabakeModel';
import { crossunionoccupyGroup } from './groups/CrossunionoccupyModel';
import { crossyijiGroup } from './groups/CrossyijiModel';
import { cuitiGroup } from './groups/CuitiModel';
import { cureGroup } from './groups/CureModel';
import { dailyduplicateGroup } from './groups/DailyduplicateModel';
import { deliverGroup } from './groups/DeliverModel';
import { diyuzhiluGroup } from './groups/DiyuzhiluModel';
import { doorGroup } from './groups/DoorModel';
import { dreamLandGroup } from './groups/DreamLandModel';
import { duplicateGroup } from './groups/DuplicateModel';
import { equipGroup } from './groups/EquipModel';
import { equipsignsysGroup } from './groups/EquipsignsysModel';
import { escortGroup } from './groups/EscortModel';
import { fakevipGroup } from './groups/FakevipModel';
import { fateGroup } from './groups/FateModel';
import { fcmGroup } from './groups/FcmModel';
import { fenghaoGroup } from './groups/FenghaoModel';
import { fightGroup } from './groups/FightModel';
import { firechinesedragonGroup } from './groups/FirechinesedragonModel';
import { freevipGroup } from './groups/FreevipModel';
import { friendGroup } from './groups/FriendModel';
import { gamepvpGroup } from './groups/GamepvpModel';
import { goldBossGroup } from './groups/GoldBossModel';
import { gradbossGroup } from './groups/GradbossModel';
import { groupGroup } from './groups/GroupModel';
import { growthGroup } from './groups/GrowthModel';
import { guajisystemGroup } from './groups/GuajisystemModel';
import { guanzhiGroup } from './groups/GuanzhiModel';
import { huntGroup } from './groups/HuntModel';
import { icetreasureGroup } from './groups/IcetreasureModel';
import { imperialedictchallengeGroup } from './groups/ImperialedictchallengeModel';
import { insureequipGroup } from './groups/InsureequipModel';
import { jiutianGroup } from './groups/JiutianModel';
import { jiuzizhenyanequipGroup } from './groups/JiuzizhenyanequipModel';
import { jixiantiaozhanGroup } from './groups/JixiantiaozhanModel';
import { killgodGroup } from './groups/KillgodModel';
import { kingGroup } from './groups/KingModel';
import { leaguebattleGroup } from './groups/LeaguebattleModel';
import { leaguebattlematchGroup } from './groups/LeaguebattlematchModel';
import { lineageGroup } from './groups/LineageModel';
import { lingbaogiftbagGroup } from './groups/LingbaogiftbagModel';
import { linggenshenghuaGroup } from './groups/LinggenshenghuaModel';
import { linggentianmingGroup } from './groups/LinggentianmingModel';
import { linggenxilianGroup } from './groups/LinggenxilianModel';
import { lingzhuangqinghuaGroup } from './groups/LingzhuangqinghuaModel';
import { longhunGroup } from './groups/LonghunModel';
import { longhunzhanlingGroup } from './groups/LonghunzhanlingModel';
import { lunhuitaGroup } from './groups/LunhuitaModel';
import { magiccircleGroup } from './groups/MagiccircleModel';
import { magicweaponGroup } from './groups/MagicweaponModel';
import { mailGroup } from './groups/MailModel';
import { mapGroup } from './groups/MapModel';
import { mingyunzhilunGroup } from './groups/MingyunzhilunModel';
import { mojinGroup } from './groups/MojinModel';
import { monstercardGroup } from './groups/MonstercardModel';
import { moveGroup } from './groups/MoveModel';
import { nestGroup } from './groups/NestModel';
import { noticeGroup } from './groups/NoticeModel';
import { officialGroup } from './groups/OfficialModel';
import { openFeatureGroup } from './groups/OpenFeatureModel';
import { peakGroup } from './groups/PeakModel';
import { platformgiftGroup } from './groups/PlatformgiftModel';
import { platformGroup } from './groups/PlatformModel';
import { playGroup } from './groups/PlayModel';
import { privilegeGroup } from './groups/PrivilegeModel';
import { rankGroup } from './groups/RankModel';
import { rechargeGroup } from './groups/RechargeModel';
import { roleGroup } from './groups/RoleModel';
import { sectskillGroup } from './groups/SectskillModel';
import { shachengjuanxianGroup } from './groups/ShachengjuanxianModel';
import { shenbingGroup } from './groups/ShenbingModel';
import { shenbingremouldGroup } from './groups/ShenbingremouldModel';
import { shenbingzhuhunGroup } from './groups/ShenbingzhuhunModel';
import { shengjieGroup } from './groups/ShengjieModel';
import { shengqiGroup } from './groups/ShengqiModel';
import { shenmoGroup } from './groups/ShenmoModel';
import { shenweitupoGroup } from './groups/ShenweitupoModel';
import { shenzhuGroup } from './groups/ShenzhuModel';
import { shimushaozhuGroup } from './groups/ShimushaozhuModel';
import { shobakGroup } from './groups/ShobakModel';
import { shoujueGroup } from './groups/ShoujueModel';
import { signinGroup } from './groups/SigninModel';
import { skillGroup } from './groups/SkillModel';
import { slaveGroup } from './groups/SlaveModel';
import { storeGroup } from './groups/StoreModel';
import { strangefireGroup } from './groups/StrangefireModel';
import { strengthenlingbaoGroup } from './groups/StrengthenlingbaoModel';
import { supremediceGroup } from './groups/SupremediceModel';
import { taskGroup } from './groups/TaskModel';
import { tianmoGroup } from './groups/TianmoModel';
import { titleGroup } from './groups/TitleModel';
import { tongtianroadGroup } from './groups/TongtianroadModel';
import { totemGroup } from './groups/TotemModel';
import { tradeGroup } from './groups/TradeModel';
import { treasuremapGroup } from './groups/TreasuremapModel';
import { unionbaodiGroup } from './groups/UnionbaodiModel';
import { unionGroup } from './groups/UnionModel';
import { userGroup } from './groups/UserModel';
import { vipGroup } from './groups/VipModel';
import { weiwangGroup } from './groups/WeiwangModel';
import { worldbossGroup } from './groups/WorldbossModel';
import { wornEquipGroup } from './groups/WornEquipModel';
import { wudichengjindiGroup } from './groups/WudichengjindiModel';
import { xinfaGroup } from './groups/XinfaModel';
import { xinghunGroup } from './groups/XinghunModel';
import { xiuluozhanchangcjGroup } from './groups/XiuluozhanchangcjModel';
import { xuanbingGroup } from './groups/XuanbingModel';
import { xuanshangGroup } from './groups/XuanshangModel';
import { xunzhangGroup } from './groups/XunzhangModel';
import { yaoqianshuGroup } from './groups/YaoqianshuModel';
import { zhenyingluandouGroup } from './groups/ZhenyingluandouModel';
import { zhenyingGroup } from './groups/ZhenyingModel';
import { zhouchangGroup } from './groups/ZhouchangModel';
import { zhuanpanGroup } from './groups/ZhuanpanModel';
import { zhulingGroup } from './groups/ZhulingModel';
import { zhuxianequipGroup } from './groups/ZhuxianequipModel';
import { zuoqiGroup } from './groups/ZuoqiModel';
import { InBuffer } from './InBuffer';
import { OutBuffer } from './OutBuffer';
import { readerOf, writerOf } from './written';

/** Every group of the protocol. */
export const GROUPS = [
    userGroup,
    activityGroup,
    chatGroup,
    noticeGroup,
    roleGroup,
    skillGroup,
    bagGroup,
    huntGroup,
    equipGroup,
    storeGroup,
    openFeatureGroup,
    countGroup,
    unionGroup,
    rankGroup,
    vipGroup,
    bossGroup,
    compoundGroup,
    calendarGroup,
    titleGroup,
    fcmGroup,
    mailGroup,
    rechargeGroup,
    shobakGroup,
    backGroup,
    platformGroup,
    growthGroup,
    shenzhuGroup,
    wornEquipGroup,
    officialGroup,
    mapGroup,
    moveGroup,
    fightGroup,
    buffGroup,
    duplicateGroup,
    deliverGroup,
    playGroup,
    dreamLandGroup,
    biqiGroup,
    nestGroup,
    crossGroup,
    cheatcheckGroup,
    slaveGroup,
    shenbingGroup,
    friendGroup,
    groupGroup,
    taskGroup,
    bourseGroup,
    tradeGroup,
    escortGroup,
    treasuremapGroup,
    xuanshangGroup,
    cureGroup,
    zhuxianequipGroup,
    insureequipGroup,
    fakevipGroup,
    leaguebattlematchGroup,
    gamepvpGroup,
    platformgiftGroup,
    canyonhegemonyGroup,
    crossShabakeGroup,
    gradbossGroup,
    goldBossGroup,
    killgodGroup,
    fenghaoGroup,
    dailyduplicateGroup,
    zhuanpanGroup,
    firechinesedragonGroup,
    worldbossGroup,
    monstercardGroup,
    crossyijiGroup,
    xinfaGroup,
    crossunionoccupyGroup,
    icetreasureGroup,
    shengqiGroup,
    linggenxilianGroup,
    zuoqiGroup,
    privilegeGroup,
    cuitiGroup,
    linggentianmingGroup,
    shachengjuanxianGroup,
    tongtianroadGroup,
    linggenshenghuaGroup,
    zhulingGroup,
    lineageGroup,
    chongwuGroup,
    lunhuitaGroup,
    shoujueGroup,
    imperialedictchallengeGroup,
    shenweitupoGroup,
    magicweaponGroup,
    magiccircleGroup,
    sectskillGroup,
    longhunGroup,
    shenmoGroup,
    longhunzhanlingGroup,
    jiutianGroup,
    tianmoGroup,
    diyuzhiluGroup,
    shengjieGroup,
    yaoqianshuGroup,
    wudichengjindiGroup,
    xunzhangGroup,
    xiuluozhanchangcjGroup,
    chongWuEquipGroup,
    fateGroup,
    guajisystemGroup,
    weiwangGroup,
    zhenyingGroup,
    mingyunzhilunGroup,
    unionbaodiGroup,
    xuanbingGroup,
    bookswordGroup,
    shenbingremouldGroup,
    supremediceGroup,
    strengthenlingbaoGroup,
    lingbaogiftbagGroup,
    kingGroup,
    doorGroup,
    strangefireGroup,
    zhenyingluandouGroup,
    shenbingzhuhunGroup,
    lingzhuangqinghuaGroup,
    jiuzizhenyanequipGroup,
    shimushaozhuGroup,
    equipsignsysGroup,
    birthchartGroup,
    leaguebattleGroup,
    chuanqitafangGroup,
    xinghunGroup,
    peakGroup,
    signinGroup,
    guanzhiGroup,
    freevipGroup,
    zhouchangGroup,
    autopatrolGroup,
    jixiantiaozhanGroup,
    mojinGroup,
    totemGroup,
] as const;

type Group = (typeof GROUPS)[number];
type Merged<Union> = (Union extends unknown ? (part: Union) => void : never) extends (all: infer All) => void
    ? All
    : never;
type Incoming = Merged<Group['in']>;
type Outgoing = Merged<Group['out']>;

/** Ids of what the server sends. */
export type InId = keyof Incoming;
/** Ids of what the client sends. */
export type OutId = keyof Outgoing;
/** What message `Id` carries once it is read. */
export type In<Id extends InId> = Value<Incoming[Id]>;
/** What the server may give to write message `Id`. */
export type Answer<Id extends InId> = Sent<Incoming[Id]>;
/** The arguments of request `Id` as the server reads them. */
export type Request<Id extends OutId> = Outgoing[Id] extends readonly Codec<unknown>[] ? Args<Outgoing[Id]> : never;

const READ = new Map<number, Codec<unknown>>();
const REQUESTS = new Map<number, readonly Codec<unknown>[]>();
for (const { in: incoming, out } of GROUPS as readonly GroupDef[]) {
    for (const [id, codec] of Object.entries(incoming)) READ.set(Number(id), codec);
    for (const [id, codecs] of Object.entries(out)) REQUESTS.set(Number(id), codecs);
}
const output = new OutBuffer();

/** Whether the client may send message `id`. */
export const isRequest = (id: number): id is OutId => REQUESTS.has(id);

/** What the client sent: the arguments of its `sendN`. A body that does not fit gives a `RangeError`. */
export function decodeRequest<Id extends OutId>(id: Id, bytes: Uint8Array): Request<Id> {
    const input = new InBuffer(bytes);
    const args: unknown = (REQUESTS.get(id) ?? []).map(codec => readerOf(codec)(input));
    return args as Request<Id>;
}

/** The body of what the server sends. */
export function encodeAnswer<Id extends InId>(
    id: Id,
    ...[value]: undefined extends Answer<Id> ? [value?: Answer<Id>] : [value: Answer<Id>]
): Uint8Array {
    const codec = READ.get(id);
    if (!codec) throw new Error(`The server has no message ${id}`);
    output.clear();
    writerOf(codec)(output, value);
    return output.getBuffer();
}

/** What message `Id` carries when the server has nothing to tell: numbers 0, texts and lists empty, records left out. */
export function blankAnswer<Id extends InId>(id: Id): In<Id> {
    const codec = READ.get(id);
    return (codec && blank(codec)) as In<Id>;
}
