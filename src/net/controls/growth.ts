import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Takers } from './Takers';

/** Battle spirit. */
export const DouQiControl: Takers = {
    202002: data => {
        gd.douqi.cfgId = data;
    },
    202004: data => {
        gd.douqi.cfgId = data;
        gd.douqi.sendNotif(Notif.fightingSpiritChanged);
    },
};

/** Mental arts. */
export const XinfaControl: Takers = {
    217002: data => gd.xinfa.updateXinfa(data),
    217003: data => gd.xinfa.initXinfaInfo(data),
};

/** Tempering of the body. */
export const CuiTiControl: Takers = {
    232002: data => gd.cuitiData.updateDanyao(data),
    232007: data => gd.cuitiData.updateTianfu(data),
    232008: data => gd.cuitiData.updateTianfuOne(data),
};

/** The fate of spirit roots. */
export const LinggentianmingControl: Takers = {
    233011: data => gd.linggentianmingData.updteAllList(data),
    233012: data => gd.linggentianmingData.resoverlock(data),
    233013: data => gd.linggentianmingData.resoverChenghao(data),
};

/** Sublimation of spirit roots. */
export const LinggenShenghuaControl: Takers = {
    236002: data => gd.linggenshenghua.resolverData(data),
};

/** The four inheritances. */
export const FourInheritControl: Takers = {
    238003: data => gd.inherit.updateInheritInfo(data),
};

/** Infusion with spirit. */
export const ZhuLingControl: Takers = {
    237002: data => gd.zhulingdata.resovleData(data),
    237004: () => gd.zhulingdata.resoveFail(),
};

/** Pets. */
export const ChongwuControl: Takers = {
    239001: data => gd.chongWu.updateChongWu(data),
};

/** Equipment of the pets. */
export const ChongwuEquipControl: Takers = {
    258002: data => {
        gd.chongWuEquip.updatePetStrengInfo(data);
        gd.chongWuEquip.sendNotif(Notif.petStrengthChanged);
    },
    258005: data => gd.chongWuEquip.sendNotif(Notif.petEquipResult, data),
    258008: data => gd.chongWuEquip.initPetEquipInfo(data),
};

/** Beast skills. */
export const ShouJueControl: Takers = {
    241002: () => {},
    241004: data => gd.shouJue.changeLock(data),
    241006: data => gd.shouJue.updateLock(data),
    241008: data => gd.shouJue.changeEquiped(data),
    241009: data => gd.shouJue.updateEquiped(data),
};

/** Remoulding of divine weapons. */
export const ShenBinGaiZaoControl: Takers = {
    267001: data => {
        gd.shenbinggaizao.updateShenBinInfo(data);
        gd.shenbinggaizao.sendNotif(Notif.remouldFinished);
    },
    267004: () => {},
};

/** Souls in divine weapons. */
export const ShenBinZhuHunContol: Takers = {
    275001: data => gd.sbzhuhunData.updateInfo(data),
};

/** Jade pendants. */
export const YuPeiControl: Takers = {
    56001: data => gd.yupeiData.initData(data),
    56003: data => gd.yupeiData.updateReceived(data),
    56009: data => gd.yupeiData.updateCfg(data),
};

/** Divine might. */
export const ShenWeiControl: Takers = {
    243001: data => {
        gd.shenwei.updateData(data);
        gd.shenwei.sendNotif(Notif.divineMightChanged, data);
    },
};

/** Gods and demons. */
export const ShenMoControl: Takers = {
    248002: data => gd.shenmo.setInfo(data),
    248004: data => gd.shenmo.updateInfo(data),
};

/** Magic weapons. */
export const MagicWeaponControl: Takers = {
    244002: data => gd.magicweapon.dazao(data),
    244005: data => gd.magicweapon.updateKongData(data),
};

/** Formations. */
export const ZhenfaControl: Takers = {
    245003: data => gd.zhenfa.updateCMDResMagicCircleInfoMessage(data),
};

/** Skills of the sect. */
export const SectskillControl: Takers = {
    246002: data => gd.sectSkill.updateData(data),
};

/** Dragon outfits. */
export const LongZhuangControl: Takers = {
    247004: data => gd.longzhuangdata.updateLongHunInfo(data),
    247005: data => gd.longzhuangdata.updateSuitLv(data),
    247007: data => gd.longzhuangdata.updateLongHunRongHeInfo(data),
};

/** The heavenly book and the divine sword. */
export const BookSwordControl: Takers = {
    266003: data => {
        gd.tianshushenjian.updateInfo(data);
        gd.tianshushenjian.sendNotif(Notif.bookSwordChanged);
    },
};

/** Fashion and shields. */
export const ShiZhuangDuiPaiUpControl: Takers = {
    253003: data => gd.shizhuangdunpaiup.updateInfo(data),
};

/** The book of monsters. */
export const TuLuControl: Takers = {
    210004: data => gd.tulu.tuLuInfo(data),
};

/** Spirit treasures. */
export const QiangHuaLingBaoControl: Takers = {
    269003: data => {
        gd.qianghualingbao.updateQiangHuaLingBaoInfo(data);
        gd.qianghualingbao.sendNotif(Notif.treasureEnhancementChanged);
    },
};

/** Gift packs of spirit treasures. */
export const LingbaogiftbagControl: Takers = {
    270002: data => {
        gd.qianghualingbao.updateLingBaoLibaoInfo(data);
        gd.qianghualingbao.sendNotif(Notif.treasureGiftPacksChanged);
    },
};

/** Spirit outfits. */
export const LingzhuangStrengthControl: Takers = {
    276003: data => gd.lingzhuangStrength.updateStrengthInfo(data),
};

/** Prestige. */
export const WeiWangControl: Takers = {
    261002: data => {
        gd.weiwang.updateWeiWangInfo(data);
        gd.weiwang.sendNotif(Notif.prestigeChanged);
    },
};

/** Mounts. */
export const ZuoQiControl: Takers = {
    224002: data => gd.zuoqi.updateZuoQiInfo(data),
};

/** The heart of the emperor. */
export const DiwangHeartControl: Takers = {
    271003: data => gd.diwangHertData.resovleData(data),
};

/** The gates. */
export const DoorControl: Takers = {
    272002: data => gd.door.updateDoorInfo(data),
};

/** The nine true words. */
export const JiuzizhenyanControl: Takers = {
    277002: data => gd.jiuzizhenyan.updateJiuzizhenyanInfo(data),
};

/** The birth chart. */
export const MingGeControl: Takers = {
    280002: data => gd.mingge.updateInfo(data),
    280010: () => gd.mingge.sendNotif(Notif.stoneSynthesisDone),
    280011: data => gd.mingge.setEquip(data),
    280013: data => gd.mingge.changeEquip(data),
    280016: data => gd.mingge.changeQianghua(data),
};

/** Signed equipment. */
export const QianMingControl: Takers = {
    279005: data => gd.qianming.updateInfo(data),
};

/** Holy vessels. */
export const ShengqiControl: Takers = {
    222012: data => gd.shengqi.updateData(data),
    222013: data => gd.shengqi.updateSingle(data),
};

/** Official ranks. */
export const GuanZhiControl: Takers = {
    286003: data => gd.guanzhi.updateGuanZhiLevel(data),
};

/** Grave robbers' charms. */
export const MojinControl: Takers = {
    291004: data => gd.mojin.updateMojinInfo(data),
};

/** Star souls. */
export const XingHunControl: Takers = {
    283001: data => gd.xinghun.updateInfo(data),
};

/** Strange fires. */
export const YiHuoControl: Takers = {
    273004: data => gd.yihuo.updateInfo(data),
};

/** Fate. */
export const TianMingControl: Takers = {
    259008: data => gd.tianming.updateInfo(data),
};

/** Fortune sticks. */
export const ChouQianControl: Takers = {
    259007: data => gd.chouqian.updateInfo(data),
};

/** The king of the dice. */
export const ZhiZunShaiWangControl: Takers = {
    268001: data => gd.shaizi.updateInfo(data),
};

/** Mystic weapons. */
export const XuanBingControl: Takers = {
    265003: data => gd.xuanbing.updateInfo(data),
};
