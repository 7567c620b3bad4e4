/*
 * Defines the chat traffic of group 6 as codec tables, together with the nested records those
 * messages carry. Small records are built first and reused: gemLists goes into linkedItem and
 * otherPlayer, linkedItem into chatMessage, and viewedEquip into otherPlayer. The group table then
 * ties the finished records to message ids. Exported types are derived from the same codecs, so a
 * changed field alters the layout and its TypeScript type together. As module-level constants,
 * records must stand above those that use them.
 */
import { bool, list, long, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { beastSkill } from '../records/BeastSkill';
import { chongWuEquipItem } from '../records/ChongWuEquipItem';
import { equipItemFields } from '../records/EquipItemBean';
import { fromBean } from '../records/FromBean';
import { jiPinBean } from '../records/JiPinBean';
import { keyValueBean } from '../records/KeyValueBean';
import { lingGenXiLianBean } from '../records/LingGenXiLianBean';
import { platformBadge } from '../records/PlatformBadge';
import { stonePage } from '../records/StonePage';
import { wornEquip } from '../records/WornEquip';

/** Gems by position of war soul and zodiac pieces. */
const gemLists = list(opt(rec({ index: vint, bean: list(opt(rec({ type: vint, value: vint }))) })));

// Assumed: that the gems come last.
export const linkedItem = rec({ ...equipItemFields, beanList: gemLists });
/**
 * The spread puts the shared equipment fields ahead of beanList; if the spread ever gained a
 * beanList key, that key would keep its earlier place.
 */
export type LinkedItem = Value<typeof linkedItem>;

// Assumed: the order and types of the fields.
const chatMessage = rec({
    type: vint,
    content: string,
    otherMsgBean: opt(rec({ sendUid: long, sendName: string })),
    itemInfoBeans: list(opt(linkedItem)),
    bean: opt(platformBadge),
    extraBean: opt(platformBadge),
});
/**
 * One shape serves both the single message 6004 and the entries of the history in 6010, so a field
 * change affects both. Entries of itemInfoBeans are optional one by one, apart from the optional
 * beans beside them.
 */
export type ChatMessage = Value<typeof chatMessage>;

// Assumed: the order and types of the fields.
const privateChatRole = rec({ uid: long, name: string, level: vint, career: vint, sex: vint, online: bool });
/**
 * Message 6016 carries one of these directly, while 6018 carries a list whose entries are
 * optional.
 */
export type PrivateChatRole = Value<typeof privateChatRole>;

// Assumed: the order and types of the fields.
export const viewedEquip = rec({
    subtype: vint,
    uniqueId: long,
    itemId: vint,
    improveLevel: vint,
    extraType: list(vint),
    extraValue: list(vint),
    jiPinBean: opt(jiPinBean),
    fromBean: opt(fromBean),
    itemStarBean: opt(rec({ lid: long, level: vint, lockStar: vint })),
    jingLianLevel: vint,
    refineSoulLevel: vint,
    gemId: vint,
    tiTanGemId: vint,
    hunDunGemId: vint,
    magicWeaponAttributeRate: vint,
    magicWeaponBuffId: vint,
    identifyBean: list(opt(rec({ index: vint, attributeType: vint, attributeValue: long }))),
    longHunMix: list(opt(keyValueBean)),
    longAndXiaHun: list(opt(keyValueBean)),
    refinementLevel: vint,
    chaoticPowerLevel: vint,
    shenBingZhuHunLevel: vint,
    shenBingGaiZaoLevel: vint,
});
/**
 * extraType and extraValue are separate lists and the codec does not tie their lengths together,
 * unlike identifyBean, which keeps type and value in one entry.
 */
export type ViewedEquip = Value<typeof viewedEquip>;

// Assumed: the order and types of the fields.
export const otherPlayer = rec({
    career: vint,
    sex: vint,
    level: vint,
    unionName: string,
    rein: vint,
    gzLevel: vint,
    fenghao: vint,
    fashionNbValueMaxId: vint,
    fashionCloth: vint,
    fashionWeapon: vint,
    douLiFashionId: vint,
    chuangChen: list(opt(keyValueBean)),
    shenWeiLV: vint,
    zhenFaLV: vint,
    chongWuLV: vint,
    equipItemBeanList: list(opt(viewedEquip)),
    killGodList: list(
        opt(rec({ index: vint, itemId: vint, fromBean: opt(fromBean), longHunMix: list(opt(keyValueBean)) })),
    ),
    lingGenInfoBean: list(opt(lingGenXiLianBean)),
    lbList: list(opt(rec({ index: vint, itemId: vint }))),
    artifactList: list(opt(wornEquip)),
    JiuZiZhenYanEquips: list(opt(rec({ subtype: vint, uniqueId: long, itemId: vint }))),
    JiuZiZhenYanTeShu: opt(rec({ tianMing: vint, kuangBao: vint, shouHu: vint })),
    ChongWuCfgId: vint,
    ChongWuEquips: list(opt(rec({ pos: vint, equipItem: opt(chongWuEquipItem) }))),
    ChongWuUpSeccussEquips: list(opt(rec({ pos: vint, cfgId: vint }))),
    ChongWuShouJue: list(opt(beastSkill)),
    strengthList: list(vint),
    refinementInfoList: list(opt(rec({ subType: vint, level: vint }))),
    baoShiList: list(opt(stonePage)),
    hunShiList: list(opt(stonePage)),
    wenYuList: list(opt(stonePage)),
    qianMingBeanList: list(opt(rec({ index: vint, fashionId: vint }))),
    qiangHuaBean: list(opt(rec({ index: vint, level: vint }))),
    LingNengBaiLianBean: list(opt(rec({ type: vint, level: vint }))),
    beanList: gemLists,
    ZhuLinglevel: list(opt(rec({ type: vint, level: vint }))),
});
/**
 * Some keys start with a capital, such as ChongWuCfgId beside chongWuLV, and property names are
 * case-sensitive, so readers must spell them as declared.
 */
export type OtherPlayer = Value<typeof otherPlayer>;

/**
 * Ids are the group times 1000 plus a message number: 6 * 1000 + 4 gives 6004. Incoming ids map to
 * one codec, outgoing ones to a list matched by argument position, so order matters: 6003 takes
 * the addressee first, 6011 takes it last.
 */
const chatGroup = group({
    group: 6,
    in: {
        // message (assumed)
        6004: chatMessage,
        // other player (assumed)
        6007: otherPlayer,
        // announcement (assumed)
        6008: list(string),
        // history (assumed)
        6010: rec({ pulledMsgs: list(opt(chatMessage)) }),
        // remove lines (assumed)
        6013: string,
        // private role (fields assumed)
        6016: privateChatRole,
        // private roles (fields assumed)
        6018: list(opt(privateChatRole)),
        // share count (assumed)
        6019: vint,
    },
    out: {
        // say: addressee, channel, text, bagItems, wornPositions
        6003: [long, vint, string, list(long), list(vint)],
        // look at player: roleId
        6006: [long],
        // share position: announceId, channel, addressee
        6011: [vint, vint, long],
        // announce box prize: announceId, itemId, boxId
        6014: [vint, vint, vint],
    },
});
/**
 * Adds no members of its own; what it offers comes from the base class that messageModel returns
 * for chatGroup.
 */
export class ChatModel extends messageModel(chatGroup) {}
