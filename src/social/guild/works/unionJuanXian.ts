import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { UIBase } from '#ui/UIBase';
import { UnionJuanxianCell } from './UnionJuanxianCell';

type Kind = Row<'unionJuanXianCfgs'>;

const HELP = 2892;
const NONE = -1;
const MOST = 999;

/** Things that members give to their guild. */
export class unionJuanXian extends skinned(UIBase, 'unionJuanXianSkin') {
    /** The kind for which an amount is asked. */
    choseId = NONE;
    juanxianNum = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = UnionJuanxianCell;
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(HELP)), this.btn_help);
        this.addAutoEventListener(() => this.step(1), this.btn_add);
        this.addAutoEventListener(() => this.step(-1), this.btn_minus);
        this.addAutoEventListener(this.donate, this.btn_sure);
        this.addAutoEventListener(this.hideAmount, this.btn_cancel);
        this.hold(this.input_num.onChange(text => this.setAmount(Number.parseInt(text, 10) || 0)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union, gd.bag);
        UnionModel.ins().send136();
        this.hideAmount();
        this.showKinds();
        this.showLevel();
        gd.union.setJuanXianState();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.guildDonationsChanged) this.redraw(this.showKinds);
        else if (id === Notif.guildLevelExpChanged) this.redraw(this.showLevel);
    }

    private showKinds(): void {
        this.list_item.items = Object.values(cm.unionJuanXianCfgs)
            .filter(({ condition2 }) => Logic.checkCondition(condition2))
            .map(row => ({ row, choose: (kind: Kind) => this.askAmount(kind) }));
    }

    private showLevel(): void {
        const { unionLevel, unionJuYiExp } = gd.union;
        const needed = cm.union[unionLevel]?.needGodl ?? 0;
        this.txt_level.text = `${unionLevel}${Lang.get('级')}`;
        this.txt_exp.text = needed ? `${unionJuYiExp}/${needed}` : Lang.get('已满级');
        this.bar_exp.value = needed ? Math.min(100, (100 * unionJuYiExp) / needed) : 100;
    }

    private askAmount({ id }: Kind): void {
        this.choseId = id;
        this.grp_amount.visible = true;
        this.setAmount(0);
    }

    private hideAmount(): void {
        this.choseId = NONE;
        this.grp_amount.visible = false;
    }

    private step(by: number): void {
        if (this.possible() > 0) this.setAmount((Number.parseInt(this.input_num.text, 10) || 0) + by);
    }

    private setAmount(amount: number): void {
        this.juanxianNum = Math.max(0, Math.min(amount, MOST, this.possible()));
        this.input_num.text = this.juanxianNum;
    }

    /** How many the player can make and may still make today. */
    private possible(): number {
        const row = cm.unionJuanXianCfgs[this.choseId];
        const [unit] = readCost(row?.itemid ?? '');
        if (!row || !unit?.count) return 0;
        const held = Math.floor(gd.bag.getCount(unit.id) / unit.count);
        return row.times ? Math.min(held, Math.max(0, row.times - gd.union.getJuanXianNumById(row.id))) : held;
    }

    private donate(): void {
        if (!this.juanxianNum || this.choseId === NONE) return;
        UnionModel.ins().send138(this.choseId, this.juanxianNum);
        this.hideAmount();
    }
}
