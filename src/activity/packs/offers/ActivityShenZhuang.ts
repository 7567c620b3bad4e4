/*
 * Lists gear that is bought with real money, under a headline item that depends on the player's
 * career. Both come from the activity's rows in actFreeEquip: the row of group 0 feeds the
 * headline, the others fill the list. What was bought is read from gd.activity.freeEquips at each
 * draw, so a freeEquipsChanged notice has only to redraw the list.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';

type Pack = Row<'actFreeEquip'>;

const HELP = 2751;
/** How often, for how long and how much comes back, where the activity doesn't say. */
const USUAL = ['3', '8', '120%'] as const;

/**
 * An activity without a record yet counts as nothing bought.
 */
const isBought = ({ activityId, id }: Pack): boolean =>
    gd.activity.freeEquips[activityId]?.buyList.includes(id) ?? false;

class ActivityShenZhuangRender extends skinned(ItemRendererBase<Pack>, 'ActivityShenZhuangRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.data && Logic.toPay(this.data.rechargeId));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.list.items = BoxUtil.getEach(data.reward);
        this.txt_name.text = data.name;
        this.txt_info.runs = Html.toEle(data.tips);
        this.btn_get.label = `${data.recharge}${Lang.get('元')}`;
        // The mark for bought gear and the button exclude each other, so what was bought can't be
        // paid for again from here.
        this.img_ylq.visible = isBought(data);
        this.btn_get.visible = !this.img_ylq.visible;
    }
}

/** Gear for money, which comes back as talismans. */
export class ActivityShenZhuang extends skinned(ActivityPage, 'ActivityShenZhuangSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = ActivityShenZhuangRender;
        this.txt_info.runs = Html.toEle(Html.str(Lang.get('灵符返还说明'), getCol(TextStyle.good), true));
        this.addHelp(this.txt_info, HELP);
    }

    override refr(): void {
        super.refr();
        this.img_title.source = 'sg_shen_word_title_4';
        this.head_face.named = false;
        // The third part is skipped: "5|10||150%" gives 5, 10 and 150%. An empty part falls back
        // to USUAL as a missing one does, hence || below.
        const [times, days, , part] = this.actMsg.description.split('|');
        this.bl_num.text = times || USUAL[0];
        this.bl_day.text = days || USUAL[1];
        this.bl_point.text = part || USUAL[2];
        // Set first, so that it stands unless showTimeLeft writes over it.
        this.txt_time.text = Lang.get('不在活动时间内');
        this.showTimeLeft(this.txt_time, { prefix: '' });
        this.showHeadline();
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.freeEquipsChanged) this.redraw(this.updateInfo);
    }

    /** Bought ones last. */
    updateInfo(): void {
        // With ids 2 to 5 and 2 bought, the order is 3, 4, 5, 2. Within both halves the id
        // decides.
        this.list.items = this.rows
            .filter(({ group }) => group !== 0)
            .sort((a, b) => Number(isBought(a)) - Number(isBought(b)) || a.id - b.id);
    }

    private get rows(): Pack[] {
        return [...(cm.actFreeEquip[this.actMsg.id] ?? [])];
    }

    /** What the careers get on top. */
    private showHeadline(): void {
        const rewards = this.rows.find(({ group }) => group === 0)?.reward.split('|') ?? [];
        // Careers count from 1, so career 2 takes the second reward. A career whose part is
        // missing or empty takes the first.
        const thing = BoxUtil.getOne(rewards[gd.player.career - 1] || (rewards[0] ?? ''));
        this.item.data = thing;
        this.txt_item.text = thing?.config?.[ITEM.name] ?? '';
    }
}
