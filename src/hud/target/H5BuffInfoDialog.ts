import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif, type NotifArgs } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { PopUpBase } from '#ui/PopUpBase';
import { BUFFINO_FROM } from './BUFFINO_FROM';
import { BuffInfoItem } from './BuffInfoItem';
import type { ShownBuff } from './ShownBuff';

/** Buffs whose text names the level of the world. */
const WORLD_LEVEL: readonly number[] = [153, 154];
/** A skill that works as long as it is learnt. */
const LASTING_SKILL = 14086;

/** The list of somebody's buffs. To the player's own it adds those that no message tells of. */
export class H5BuffInfoDialog extends skinned(PopUpBase, 'BuffInfoDialogSkin') {
    /** A value of `BUFFINO_FROM`; 0: closed. */
    from = 0;
    /** The buffs that are shown. */
    listData: ShownBuff[] = [];
    private given: readonly ShownBuff[] = [];
    /** `undefined`: the server has not told it yet. */
    private worldLevel: number | undefined;

    override myCreated(): void {
        super.myCreated();
        this.list_buff.itemRenderer = BuffInfoItem;
    }

    override refr(): void {
        super.refr();
        const { data, args } = this.opd;
        if (typeof args[0] === 'number') this.from = args[0];
        this.bindSubject(gd.player, gd.arpgInst);
        this.updateInfo(Array.isArray(data) ? data : undefined);
        RoleModel.ins().send76(); // answered by the level of the world
    }

    override update(...[id, data]: NotifArgs): void {
        if (id !== Notif.worldLevelChanged) return;
        this.worldLevel = data;
        for (const buff of this.nameWorldLevel()) this.list_buff.items.itemUpdated(buff);
    }

    override closed(): void {
        super.closed();
        this.from = 0;
        this.listData = [];
    }

    /** Shows another list; without one, the derived buffs anew. */
    updateInfo(list = this.given): void {
        this.given = list;
        this.listData = [...list, ...(this.from === BUFFINO_FROM.SELF ? derivedBuffs() : [])];
        this.nameWorldLevel();
        this.list_buff.items = this.listData;
        this.txt_none.visible = !this.listData.length;
    }

    /** Answers the buffs that it concerns. */
    private nameWorldLevel(): ShownBuff[] {
        const { worldLevel } = this;
        if (worldLevel === undefined) return [];
        const buffs = this.listData.filter(({ buffId }) => WORLD_LEVEL.includes(buffId ?? 0));
        for (const buff of buffs) buff.param = worldLevel;
        return buffs;
    }
}

/** From the mount, the guild's gifts to a siege, the weaker camp, and a skill. */
function derivedBuffs(): ShownBuff[] {
    const { zuoqi, kuafusbk, zhenying, skill } = gd;
    const level = skill.roleSkillObject?.skillDic[LASTING_SKILL]?.level ?? 0;
    return [
        zuoqi.zuoqiId > 0 ? cm.zuoqi[zuoqi.zuoqiId]?.buff : 0,
        kuafusbk.getJuanXianBuff(),
        isInWeakerCamp() ? zhenying.ZYShiLiInfo?.buffer : 0,
        level > 0 ? Number(cm.skills_condition[LASTING_SKILL]?.[level]?.buffers) : 0,
    ].flatMap(buffId => (buffId && buffId > 0 ? [{ buffId }] : []));
}

function isInWeakerCamp(): boolean {
    const { ZYShiLiInfo: strength, chooseZhenYing: camp } = gd.zhenying;
    if (!strength) return false;
    const [own, other] = camp === 1 ? [strength.jingYun, strength.shenFeng] : [strength.shenFeng, strength.jingYun];
    return (camp === 1 || camp === 2) && other > own;
}
