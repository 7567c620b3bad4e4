/*
 * Offers the packs of the running activities of one showType, with a radio button for each when
 * there is more than one. The chosen row in selectedValue is the state that everything hangs on:
 * the pack getter turns it into what the base page draws and buys. So refr and the radio group
 * both set it first and call updateInfo afterwards.
 */
import { runningActivities } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { RadioButton } from '#kit/RadioButton';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { type UnlockedPack, UnlockedPackPage } from './UnlockedPackPage';

const ONE_YUAN = 5566;
/** From one button to the next. */
const PITCH = 119;

/** Several such packs, one of which is chosen above. */
export class ActivityOneGift2 extends skinned(UnlockedPackPage, 'ActivityOneGiftSkin2') {
    selectedValue: Row<'onefold'> | null = null;
    protected override readonly help = 2776;
    protected override readonly doneText = '已购买';
    protected override readonly countText = '已充值：';

    override refr(): void {
        super.refr();
        this.initInfo();
        this.showTimeLeft(this.txt_time, { style: TextStyle.good, prefixStyle: null });
        this.updateInfo();
    }

    /**
     * The base draws the pack, then the sentence is put together from the same row. A recharge of
     * 600 cents reads as 6 yuan; with no pack chosen the numbers are 0.
     */
    override updateInfo(): void {
        super.updateInfo();
        const { recharge = 0, offprice = 0, moneyType = 0 } = this.selectedValue ?? {};
        const green = (text: string | number): string => Html.str(text, getCol(TextStyle.good));
        const price = green(`${offprice}${cm.item[moneyType]?.[ITEM.name] ?? ''}`);
        const texts = [Lang.get('累计充值'), green(recharge / 100), Lang.get('元，即可'), price, Lang.get('带走礼包')];
        this.txt_desc.runs = Html.toEle(texts.join(''));
    }

    protected override get pack(): UnlockedPack | null {
        const row = this.selectedValue;
        return (
            row && {
                activity: row.activityid,
                things: readCost(row.reward).map(({ id, count }) => GridFactory.createItemGridVo(id, null, count)),
                cost: `${row.moneyType}#${row.offprice}`,
                recharge: row.recharge,
            }
        );
    }

    /**
     * Starts over on each refr: the first pack is chosen again, and the old buttons go first so
     * that they don't pile up.
     */
    private initInfo(): void {
        // An activity without a row in onefold adds nothing, so packs may be empty and
        // selectedValue null.
        const packs = runningActivities(activitiesBy('showType', ONE_YUAN)).flatMap(({ id }) => cm.onefold[id] ?? []);
        this.selectedValue = packs[0] ?? null;
        this.grp_radio.removeChildren();
        const group = new RadioGroup();
        for (const [at, pack] of packs.entries()) {
            const button = this.grp_radio.addChild(new RadioButton(pack.name, 'btn_bronze_s'));
            // The value is the position in packs, which onChange hands back below. Each button is
            // 112 wide, which leaves a gap of 7 before the next.
            Object.assign(button, { value: at, group, onSource: 'btn_red_s', width: PITCH - 7, height: 42 });
            Object.assign(button, { x: PITCH * at, selected: at === 0 });
            Object.assign(button.caption, { size: 18, color: 0xfff3c4, stroke: 2 });
        }
        this.grp_radio.visible = packs.length > 1;
        this.hold(group.onChange(at => this.onChangeRadio(packs[Number(at)] ?? null)));
    }

    private onChangeRadio(pack: Row<'onefold'> | null): void {
        this.selectedValue = pack;
        this.updateInfo();
    }
}
