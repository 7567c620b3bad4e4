import { BoxUtil } from '#core/BoxUtil';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { travelFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { Action } from '#world/avatar/actions';
import { DirectionType } from '#world/map/DirectionType';
import { currentTreasure } from './currentTreasure';

const [RULES, WAY_THERE, PAUSE] = [2893, 123318, 5000];

/** The treasure that the guild escorts, and the way to it. */
export class UnionYaBiao extends skinned(UIBase, 'UnionYaBiaoSkin') {
    private readonly figure = new UIMonsterAnimation();

    override myCreated(): void {
        super.myCreated();
        this.addHelp(this.btn_help, RULES);
        this.addAutoEventListener(this.go, this.btn_go);
        this.onDispose(() => this.figure.dispose());
    }

    override refr(): void {
        super.refr();
        const treasure = currentTreasure();
        if (!treasure) return;
        this.img_lv.source = `dlzb_word_lv_${treasure.level}`;
        this.txt_desc.runs = Html.toEle(treasure.des);
        this.list_reward.items = BoxUtil.getItemOrBox(treasure.showreward);
        const { model_gro, figure } = this;
        Object.assign(figure, { x: model_gro.width / 2, y: model_gro.height });
        figure.init(model_gro, readNumbers(treasure.monsterid)[0] ?? 0, Action.stand, DirectionType.DOWN);
    }

    private go(): void {
        const treasure = currentTreasure();
        const now = DateUtil.serverNow();
        if (now - gd.union.deliverYaBiaoTime <= PAUSE) return ncm.err(Lang.get('请稍后再试!'));
        if (!treasure) return;
        if (!Logic.checkCondition(treasure.condition)) return ncm.err(Logic.getDiscontentCondition(treasure.condition));
        gd.union.deliverYaBiaoTime = now;
        travelFrom(this, WAY_THERE);
    }
}
