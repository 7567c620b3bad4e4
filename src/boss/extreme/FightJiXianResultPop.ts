import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { Long } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { MAP_EVENTS } from '#core/registries/mapEvents';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { PlayModel } from '#net/messages/groups/PlayModel';
import { thisRun } from '#ui/leaveMap';
import { PopUpBase } from '#ui/PopUpBase';

/** The band in which a damage lies: above its lower end, and up to its upper one. */
export const bandOf = (damage: number): Row<'jixianShanghaiCfg'> | undefined =>
    Object.values(cm.jixianShanghaiCfg)
        .filter(({ hurt }) => {
            const [low = 0, high = Number.POSITIVE_INFINITY] = readNumbers(hurt);
            return damage > low && damage <= high;
        })
        .pop();

/** The end of a fight in the extreme challenge: the damage, and what it brings. */
export class FightJiXianResultPop extends skinned(PopUpBase, 'FightJiXianResultPopSKin') {
    private isHere = (): boolean => false;

    override createBlackRect(): void {
        this.addShade(false);
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.leave, this.btn_ok);
    }

    override refr(): void {
        super.refr();
        const instance = cm.duplicate[gd.arpgInst.cfgId];
        const hasSkipped = instance !== undefined && instance.duplicateType !== MAP_EVENTS.jixiantiaozhan.type;
        this.isHere = hasSkipped ? () => false : thisRun(); // whoever fights elsewhere goes on there
        const damage = (this.opd.data as Long | undefined)?.toNumber() ?? 0;
        this.txt_fight.text = Lang.get('本轮伤害：{0}', Html.numToWan3(damage));
        const won = BoxUtil.getItemOrBox(bandOf(damage)?.reward ?? '');
        this.list_item.items = won;
        this.txt_none.visible = !won.length;
    }

    private leave(): void {
        const { cfgId } = gd.arpgInst;
        this.closeUI();
        if (!this.isHere()) return;
        if (cm.duplicate[cfgId]) DuplicateModel.ins().send3();
        else if (cfgId) PlayModel.ins().send24();
    }
}
