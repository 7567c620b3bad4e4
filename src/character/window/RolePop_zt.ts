import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

/** A condition for each group of lines, joined by "#"; one that is missing holds. */
const GROUP_CONDITIONS = 43417;
const STYLE = '4007';
const BLESSINGS = ['青龙赐福  :', '朱雀赐福  :', '白虎赐福  :', '玄武赐福  :'];

type StateLine = readonly [caption: string, value: string];

const levels = (level: number): string => Lang.get('{0}级', level);

/** The groups of lines, each shown by its condition. */
const GROUPS: readonly (() => StateLine[])[] = [
    () => [['飞　　升  :', Lang.get('{0}转', gd.zhuansheng.lv || 0)]],
    () => BLESSINGS.map((caption, at) => [caption, levels(gd.inherit.getLvByType(at + 1))]),
    () => [['混沌等级  :', levels(gd.player.shenWeiLV)]],
    () => [['魂　　环  :', levels(gd.player.zhenFaLV)]],
    () => [['侠　　侣  :', levels(gd.player.chongWuLV)]],
    () => [['羽　　化  :', cm.jingjie[gd.player.curJingJieLevelId]?.levelinfo || Lang.get('筑基零阶')]],
];

class StateRow extends skinned(ItemRenderer<StateLine>, 'RolePop_ztSkin.list_state') {
    protected override dataChanged(): void {
        const [caption = '', value = ''] = this.data ?? [];
        this.txt_name.text = Lang.get(caption);
        this.txt_value.style = STYLE;
        this.txt_value.text = value;
    }
}

/** Who the player is, and the levels of what can grow. */
export class RolePop_zt extends skinned(UIBase, 'RolePop_ztSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_state.itemRenderer = StateRow;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.inherit);
        const none = Lang.get('无');
        this.txt_career.text = Logic.getCareerName(gd.player.career);
        this.txt_lv.text = levels(gd.player.level);
        this.txt_union.text = gd.union.unionName || none;
        this.txt_shizhuang.text = cm.guanzhi[gd.guanzhi.guanzhiLevel]?.name || none;
        this.txt_fenghao.text = cm.douqi[gd.douqi.cfgId]?.name || none;
        this.updateOtherInfo();
    }

    override update(id: number): void {
        if (id === Notif.lineageChanged) this.redraw(this.updateOtherInfo);
    }

    updateOtherInfo(): void {
        const conditions = globalText(GROUP_CONDITIONS).split('#');
        this.list_state.items = GROUPS.flatMap((lines, at) =>
            Logic.checkCondition(conditions[at] ?? '') ? lines() : [],
        );
    }
}
