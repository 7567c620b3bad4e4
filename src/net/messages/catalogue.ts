/*
 * Gathers the models into one list and derives from it, once as types and once as maps, which ids
 * exist and what each message carries. The types tie an id to its value at compile time; the maps,
 * filled while the module loads, find the codecs at run time. The functions at the end take the
 * server's side: `decodeRequest` reads what a model's `request` wrote, and `encodeAnswer` writes
 * what a model's `dealBufferMessage` reads. A new group needs its import and its entry in
 * `MODELS`; types and maps follow from that.
 */
import { blank, type Codec, type Sent, type Value } from './codecs';
import type { Args } from './group';
import { ActivityModel } from './groups/ActivityModel';
import { AutopatrolModel } from './groups/AutopatrolModel';
import { BackModel } from './groups/BackModel';
import { BagModel } from './groups/BagModel';
import { BiqiModel } from './groups/BiqiModel';
import { BirthchartModel } from './groups/BirthchartModel';
import { BookswordModel } from './groups/BookswordModel';
import { BossModel } from './groups/BossModel';
import { BourseModel } from './groups/BourseModel';
import { BuffModel } from './groups/BuffModel';
import { CalendarModel } from './groups/CalendarModel';
import { CanyonhegemonyModel } from './groups/CanyonhegemonyModel';
import { ChatModel } from './groups/ChatModel';
import { CheatcheckModel } from './groups/CheatcheckModel';
import { ChongWuEquipModel } from './groups/ChongWuEquipModel';
import { ChongwuModel } from './groups/ChongwuModel';
import { ChuanqitafangModel } from './groups/ChuanqitafangModel';
import { CompoundModel } from './groups/CompoundModel';
import { CountModel } from './groups/CountModel';
import { CrossModel } from './groups/CrossModel';
import { CrossShabakeModel } from './groups/CrossShabakeModel';
import { CrossunionoccupyModel } from './groups/CrossunionoccupyModel';
import { CrossyijiModel } from './groups/CrossyijiModel';
import { CuitiModel } from './groups/CuitiModel';
import { CureModel } from './groups/CureModel';
import { DailyduplicateModel } from './groups/DailyduplicateModel';
import { DeliverModel } from './groups/DeliverModel';
import { DiyuzhiluModel } from './groups/DiyuzhiluModel';
import { DoorModel } from './groups/DoorModel';
import { DreamLandModel } from './groups/DreamLandModel';
import { DuplicateModel } from './groups/DuplicateModel';
import { EquipModel } from './groups/EquipModel';
import { EquipsignsysModel } from './groups/EquipsignsysModel';
import { EscortModel } from './groups/EscortModel';
import { FakevipModel } from './groups/FakevipModel';
import { FateModel } from './groups/FateModel';
import { FcmModel } from './groups/FcmModel';
import { FenghaoModel } from './groups/FenghaoModel';
import { FightModel } from './groups/FightModel';
import { FirechinesedragonModel } from './groups/FirechinesedragonModel';
import { FreevipModel } from './groups/FreevipModel';
import { FriendModel } from './groups/FriendModel';
import { GamepvpModel } from './groups/GamepvpModel';
import { GoldBossModel } from './groups/GoldBossModel';
import { GradbossModel } from './groups/GradbossModel';
import { GroupModel } from './groups/GroupModel';
import { GrowthModel } from './groups/GrowthModel';
import { GuajisystemModel } from './groups/GuajisystemModel';
import { GuanzhiModel } from './groups/GuanzhiModel';
import { HuntModel } from './groups/HuntModel';
import { IcetreasureModel } from './groups/IcetreasureModel';
import { ImperialedictchallengeModel } from './groups/ImperialedictchallengeModel';
import { InsureequipModel } from './groups/InsureequipModel';
import { JiutianModel } from './groups/JiutianModel';
import { JiuzizhenyanequipModel } from './groups/JiuzizhenyanequipModel';
import { JixiantiaozhanModel } from './groups/JixiantiaozhanModel';
import { KillgodModel } from './groups/KillgodModel';
import { KingModel } from './groups/KingModel';
import { LeaguebattleModel } from './groups/LeaguebattleModel';
import { LeaguebattlematchModel } from './groups/LeaguebattlematchModel';
import { LineageModel } from './groups/LineageModel';
import { LingbaogiftbagModel } from './groups/LingbaogiftbagModel';
import { LinggenshenghuaModel } from './groups/LinggenshenghuaModel';
import { LinggentianmingModel } from './groups/LinggentianmingModel';
import { LinggenxilianModel } from './groups/LinggenxilianModel';
import { LingzhuangqinghuaModel } from './groups/LingzhuangqinghuaModel';
import { LonghunModel } from './groups/LonghunModel';
import { LonghunzhanlingModel } from './groups/LonghunzhanlingModel';
import { LunhuitaModel } from './groups/LunhuitaModel';
import { MagiccircleModel } from './groups/MagiccircleModel';
import { MagicweaponModel } from './groups/MagicweaponModel';
import { MailModel } from './groups/MailModel';
import { MapModel } from './groups/MapModel';
import { MingyunzhilunModel } from './groups/MingyunzhilunModel';
import { MojinModel } from './groups/MojinModel';
import { MonstercardModel } from './groups/MonstercardModel';
import { MoveModel } from './groups/MoveModel';
import { NestModel } from './groups/NestModel';
import { NoticeModel } from './groups/NoticeModel';
import { OfficialModel } from './groups/OfficialModel';
import { OpenFeatureModel } from './groups/OpenFeatureModel';
import { PeakModel } from './groups/PeakModel';
import { PlatformgiftModel } from './groups/PlatformgiftModel';
import { PlatformModel } from './groups/PlatformModel';
import { PlayModel } from './groups/PlayModel';
import { PrivilegeModel } from './groups/PrivilegeModel';
import { RankModel } from './groups/RankModel';
import { RechargeModel } from './groups/RechargeModel';
import { RoleModel } from './groups/RoleModel';
import { SectskillModel } from './groups/SectskillModel';
import { ShachengjuanxianModel } from './groups/ShachengjuanxianModel';
import { ShenbingModel } from './groups/ShenbingModel';
import { ShenbingremouldModel } from './groups/ShenbingremouldModel';
import { ShenbingzhuhunModel } from './groups/ShenbingzhuhunModel';
import { ShengjieModel } from './groups/ShengjieModel';
import { ShengqiModel } from './groups/ShengqiModel';
import { ShenmoModel } from './groups/ShenmoModel';
import { ShenweitupoModel } from './groups/ShenweitupoModel';
import { ShenzhuModel } from './groups/ShenzhuModel';
import { ShimushaozhuModel } from './groups/ShimushaozhuModel';
import { ShobakModel } from './groups/ShobakModel';
import { ShoujueModel } from './groups/ShoujueModel';
import { SigninModel } from './groups/SigninModel';
import { SkillModel } from './groups/SkillModel';
import { SlaveModel } from './groups/SlaveModel';
import { StoreModel } from './groups/StoreModel';
import { StrangefireModel } from './groups/StrangefireModel';
import { StrengthenlingbaoModel } from './groups/StrengthenlingbaoModel';
import { SupremediceModel } from './groups/SupremediceModel';
import { TaskModel } from './groups/TaskModel';
import { TianmoModel } from './groups/TianmoModel';
import { TitleModel } from './groups/TitleModel';
import { TongtianroadModel } from './groups/TongtianroadModel';
import { TotemModel } from './groups/TotemModel';
import { TradeModel } from './groups/TradeModel';
import { TreasuremapModel } from './groups/TreasuremapModel';
import { UnionbaodiModel } from './groups/UnionbaodiModel';
import { UnionModel } from './groups/UnionModel';
import { UserModel } from './groups/UserModel';
import { VipModel } from './groups/VipModel';
import { WeiwangModel } from './groups/WeiwangModel';
import { WorldbossModel } from './groups/WorldbossModel';
import { WornEquipModel } from './groups/WornEquipModel';
import { WudichengjindiModel } from './groups/WudichengjindiModel';
import { XinfaModel } from './groups/XinfaModel';
import { XinghunModel } from './groups/XinghunModel';
import { XiuluozhanchangcjModel } from './groups/XiuluozhanchangcjModel';
import { XuanbingModel } from './groups/XuanbingModel';
import { XuanshangModel } from './groups/XuanshangModel';
import { XunzhangModel } from './groups/XunzhangModel';
import { YaoqianshuModel } from './groups/YaoqianshuModel';
import { ZhenyingluandouModel } from './groups/ZhenyingluandouModel';
import { ZhenyingModel } from './groups/ZhenyingModel';
import { ZhouchangModel } from './groups/ZhouchangModel';
import { ZhuanpanModel } from './groups/ZhuanpanModel';
import { ZhulingModel } from './groups/ZhulingModel';
import { ZhuxianequipModel } from './groups/ZhuxianequipModel';
import { ZuoqiModel } from './groups/ZuoqiModel';
import { InBuffer } from './InBuffer';
import type { ModelClass } from './messageModel';
import { OutBuffer } from './OutBuffer';

/** The model of every group of the protocol. */
export const MODELS = [
    UserModel,
    ActivityModel,
    ChatModel,
    NoticeModel,
    RoleModel,
    SkillModel,
    BagModel,
    HuntModel,
    EquipModel,
    StoreModel,
    OpenFeatureModel,
    CountModel,
    UnionModel,
    RankModel,
    VipModel,
    BossModel,
    CompoundModel,
    CalendarModel,
    TitleModel,
    FcmModel,
    MailModel,
    RechargeModel,
    ShobakModel,
    BackModel,
    PlatformModel,
    GrowthModel,
    ShenzhuModel,
    WornEquipModel,
    OfficialModel,
    MapModel,
    MoveModel,
    FightModel,
    BuffModel,
    DuplicateModel,
    DeliverModel,
    PlayModel,
    DreamLandModel,
    BiqiModel,
    NestModel,
    CrossModel,
    CheatcheckModel,
    SlaveModel,
    ShenbingModel,
    FriendModel,
    GroupModel,
    TaskModel,
    BourseModel,
    TradeModel,
    EscortModel,
    TreasuremapModel,
    XuanshangModel,
    CureModel,
    ZhuxianequipModel,
    InsureequipModel,
    FakevipModel,
    LeaguebattlematchModel,
    GamepvpModel,
    PlatformgiftModel,
    CanyonhegemonyModel,
    CrossShabakeModel,
    GradbossModel,
    GoldBossModel,
    KillgodModel,
    FenghaoModel,
    DailyduplicateModel,
    ZhuanpanModel,
    FirechinesedragonModel,
    WorldbossModel,
    MonstercardModel,
    CrossyijiModel,
    XinfaModel,
    CrossunionoccupyModel,
    IcetreasureModel,
    ShengqiModel,
    LinggenxilianModel,
    ZuoqiModel,
    PrivilegeModel,
    CuitiModel,
    LinggentianmingModel,
    ShachengjuanxianModel,
    TongtianroadModel,
    LinggenshenghuaModel,
    ZhulingModel,
    LineageModel,
    ChongwuModel,
    LunhuitaModel,
    ShoujueModel,
    ImperialedictchallengeModel,
    ShenweitupoModel,
    MagicweaponModel,
    MagiccircleModel,
    SectskillModel,
    LonghunModel,
    ShenmoModel,
    LonghunzhanlingModel,
    JiutianModel,
    TianmoModel,
    DiyuzhiluModel,
    ShengjieModel,
    YaoqianshuModel,
    WudichengjindiModel,
    XunzhangModel,
    XiuluozhanchangcjModel,
    ChongWuEquipModel,
    FateModel,
    GuajisystemModel,
    WeiwangModel,
    ZhenyingModel,
    MingyunzhilunModel,
    UnionbaodiModel,
    XuanbingModel,
    BookswordModel,
    ShenbingremouldModel,
    SupremediceModel,
    StrengthenlingbaoModel,
    LingbaogiftbagModel,
    KingModel,
    DoorModel,
    StrangefireModel,
    ZhenyingluandouModel,
    ShenbingzhuhunModel,
    LingzhuangqinghuaModel,
    JiuzizhenyanequipModel,
    ShimushaozhuModel,
    EquipsignsysModel,
    BirthchartModel,
    LeaguebattleModel,
    ChuanqitafangModel,
    XinghunModel,
    PeakModel,
    SigninModel,
    GuanzhiModel,
    FreevipModel,
    ZhouchangModel,
    AutopatrolModel,
    JixiantiaozhanModel,
    MojinModel,
    TotemModel,
] as const;

/**
 * A union with the exact `def` type of each model. It depends on `MODELS` having no wider
 * annotation: as a plain `ModelClass[]` the list would forget which ids each model has, and the id
 * types below would no longer reject a wrong number.
 */
type Group = (typeof MODELS)[number]['def'];
/**
 * Turns a union into an intersection. The first condition is true for each member and serves to
 * handle them one by one, making a function type that takes that member. One parameter type that
 * suits all these functions must be all members at once, and that is what `infer` finds. So `{
 * 1005: A } | { 2001: B }` becomes `{ 1005: A } & { 2001: B }`. Without this step `keyof` would
 * give only the ids that all groups have in common. An id declared in two groups would get both
 * codec types at once.
 */
type Merged<Union> = (Union extends unknown ? (part: Union) => void : never) extends (all: infer All) => void
    ? All
    : never;
/**
 * One object type from message id to codec, across the groups. `InId` is its keys, while `In` and
 * `Answer` look up a single id and take the read or the written side of its codec.
 */
type Incoming = Merged<Group['in']>;
/**
 * The same for requests, but here an id leads to a list of codecs, one per argument in the order
 * of sending. `Request` narrows the entry with `Extract`, because the compiler cannot see for an
 * open `Id` that it is such a list.
 */
type Outgoing = Merged<Group['out']>;

/** Ids of what the server sends. */
export type InId = keyof Incoming;
/** Ids of what the client sends. */
export type OutId = keyof Outgoing;
/** What message `Id` carries once it is read. */
export type In<Id extends InId> = Value<Incoming[Id]>;
/** What the server may give to write message `Id`. */
export type Answer<Id extends InId> = Sent<Incoming[Id]>;
/** The same as an argument that may be left out where a message may say nothing. */
export type AnswerArgs<Id extends InId> = undefined extends Answer<Id> ? [value?: Answer<Id>] : [value: Answer<Id>];
/** The arguments of request `Id` as the server reads them. */
export type Request<Id extends OutId> = Args<Extract<Outgoing[Id], readonly Codec<unknown>[]>>;

/**
 * Named from the client's side: codecs for what the client reads. `encodeAnswer` uses the same
 * codecs to write, so both directions share one definition of the layout.
 */
const READ = new Map<number, Codec<unknown>>();
/**
 * Codecs for the arguments of each request. A request without arguments has an empty list here,
 * which differs from having no entry: `isRequest` is true for 1008 although its arguments are
 * `[]`.
 */
const REQUESTS = new Map<number, readonly Codec<unknown>[]>();
// The cast gives up the exact types, so that one loop can treat the models alike. Nothing here
// notices an id that occurs twice: the later model in `MODELS` would replace the codec of the
// earlier one. The tests compare the sizes to rule that out.
for (const { def } of MODELS as readonly ModelClass[]) {
    // `in` is a reserved word and cannot name a variable, hence the new name.
    const { in: incoming, out } = def;
    // Keys of an object come back as text, and a map tells '1005' from 1005. Without `Number` each
    // lookup by a numeric id would miss.
    for (const [id, codec] of Object.entries(incoming)) READ.set(Number(id), codec);
    for (const [id, codecs] of Object.entries(out)) REQUESTS.set(Number(id), codecs);
}
/**
 * One buffer for all answers, which keeps its grown array from call to call. It holds a single
 * message at a time, so nothing that runs during a codec's `write` may call `encodeAnswer`. Models
 * write their requests into a buffer of their own in `ModelBase`.
 */
const output = new OutBuffer();

/** Whether the client may send message `id`. */
export const isRequest = (id: number): id is OutId => REQUESTS.has(id);

/** What the client sent: the arguments of its `sendN`. A body that does not fit gives a `RangeError`. */
export function decodeRequest<Id extends OutId>(id: Id, body: Uint8Array | InBuffer): Request<Id> {
    // Raw bytes are read from their start. An `InBuffer` is read from where it stands and is moved
    // on, so the caller can look at its `position` afterwards to see whether bytes are left; this
    // function does not check that.
    const input = body instanceof InBuffer ? body : new InBuffer(body);
    // The codecs share one position in `input`, so they must run in the order in which the
    // arguments were written. For 1003 the body of `send3('张飞', 1, 2)` gives the text first, then
    // the two numbers. An id without an entry reads nothing and gives an empty list.
    const args: unknown = (REQUESTS.get(id) ?? []).map(codec => codec.read(input));
    // The codecs in the map are typed as giving `unknown`. The cast holds because `Request` and
    // `REQUESTS` both come from the same `def` objects.
    return args as Request<Id>;
}

/** The body of what the server sends. */
export function encodeAnswer<Id extends InId>(id: Id, ...[value]: AnswerArgs<Id>): Uint8Array {
    const codec = READ.get(id);
    // The type of `id` already excludes this for checked callers; the test is for numbers that
    // reach here through a cast. Writing nothing instead would pass for a message with an empty
    // body.
    if (!codec) throw new Error(`The server has no message ${id}`);
    // Clearing comes before the write and not after it. If a codec throws halfway, for instance at
    // a list that is too long, the bytes it left behind are dropped by the next call.
    output.clear();
    // `value` is undefined when the caller left it out, which `AnswerArgs` allows only where the
    // codec accepts undefined, as in `encodeAnswer(1029)`.
    codec.write(output, value);
    // `getBuffer` gives a copy, so the caller may keep the bytes while later answers overwrite the
    // shared buffer.
    return output.getBuffer();
}

/** What message `Id` carries when the server has nothing to tell: numbers 0, texts and lists empty, records left out. */
export function blankAnswer<Id extends InId>(id: Id): In<Id> {
    // Unlike `encodeAnswer` this does not throw for an unknown id: the result is then undefined,
    // which the cast below hides from the caller.
    const codec = READ.get(id);
    return (codec && blank(codec)) as In<Id>;
}
