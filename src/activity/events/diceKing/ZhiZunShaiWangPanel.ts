/*
 * Lets the player pay for a throw of three dice, plays the roll and congratulates on three equal
 * faces. throwDice makes its checks and sends the request; the next diceKingChanged then starts
 * roll, and rolled reads the faces from gd.shaizi once the animation is over. isPending and
 * isRolling carry the state between these steps, and refr clears both.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { readAmounts, readNumbers } from '#core/text/lists';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { SupremediceModel } from '#net/messages/groups/SupremediceModel';
import { Easing } from '#platform/tween';
import { UIBase } from '#ui/UIBase';
import { PLACES } from './ZhiZunShaiWangData';
import { faceOf, goToDiceMaster, ZhiZunShaiWangPanelRender } from './ZhiZunShaiWangPanelRender';

/** Ways to pay for a throw, as the server numbers them. */
const Pay = { ingots: 1, talismans: 2 } as const;
const LACKS = { [Pay.ingots]: '元宝不足', [Pay.talismans]: '灵符不足' } as const;
const [COSTS, TITLES] = [43235, 43236];
const RULES = 2811;
const THROW = 'resource/assets/eff/zhizunshaiwangeff/zhizunshaiwangeff';
const [GROWN, GROWS, STAYS] = [1.2, 500, 1000];

/** Three dice: whoever throws three equal faces becomes their king. */
export class ZhiZunShaiWangPanel extends skinned(UIBase, 'ZhiZunShaiWangPanelSkin') {
    /** A throw is on its way, or its dice still roll. */
    private isPending = false;
    /**
     * Set from the start of the clip until rolled. While it is set, throwDice does nothing and a
     * further notification cannot start a second clip.
     */
    private isRolling = false;

    override myCreated(): void {
        super.myCreated();
        this.list_list.itemRenderer = ZhiZunShaiWangPanelRender;
        this.addAutoEventListener(() => this.throwDice(Pay.ingots), this.btn_yuanbao);
        this.addAutoEventListener(() => this.throwDice(Pay.talismans), this.btn_lingfu);
        this.addAutoEventListener(() => this.congratulate(false), this.btn_draw);
        this.addAutoEventListener(() => goToDiceMaster(this), this.goto_Label);
        this.txt.runs = Html.toEle(cm.lang[RULES] ?? '');
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.shaizi);
        // Clears what an animation cut short may have left behind: the flags, the clip, and a
        // result that is hidden or still enlarged.
        this.isPending = this.isRolling = false;
        this.effGroup.removeChildren();
        this.img_resultGroup.visible = true;
        this.img_resultGroup.scaleX = this.img_resultGroup.scaleY = 1;
        this.congratulate(false);
        this.updateInfo();
        this.asks(() => SupremediceModel.ins().send3());
    }

    override update(id: number): void {
        if (id !== Notif.diceKingChanged) return;
        // The record is already new here, so the faces can be drawn while the result group is
        // hidden; they come into sight when the clip ends.
        if (this.isPending && !this.isRolling) this.roll();
        this.redraw(this.updateInfo);
    }

    private updateInfo(): void {
        const { cfgData } = gd.shaizi;
        if (!cfgData) return;
        // An id without a title row becomes an empty array, which flatMap drops, so the list gets
        // no blank cell.
        this.list_list.items = readNumbers(globalText(TITLES)).flatMap(id => cm.title[id] ?? []);
        this.grp_idle.visible = cfgData.number.length === 0;
        const dice = [this.img_result1, this.img_result2, this.img_result3];
        // Before the first throw `number` is empty, each lookup gives undefined and faceOf turns
        // that into an empty source.
        for (const [at, die] of dice.entries()) die.source = faceOf(cfgData.number[at]);
    }

    private throwDice(kind: 1 | 2): void {
        if (!gd.shaizi.cfgData || this.isRolling) return;
        // The costs stand in the order of Pay: kind 1 reads entry 0 and kind 2 reads entry 1.
        // Changing the order of either breaks the match.
        const cost = readAmounts(globalText(COSTS))[kind - 1];
        // The cost is checked before the kings, so a player who is short is told of that first,
        // even when no throw would be possible anyway.
        if (cost && gd.bag.getCount(cost.id, true) < cost.count) return ncm.err(Lang.get(LACKS[kind]));
        const kings = gd.shaizi.cfgData.supremeDiceBeanList.filter(king => king !== null);
        if (kings.some(({ uid }) => uid.equals(gd.player.uid))) return ncm.err(Lang.get('当前已是骰王，无法继续摇骰'));
        if (kings.length >= PLACES) return ncm.err(Lang.get('当前所有骰王已被获取'));
        // Set before sending, since update rolls the dice only if it finds this flag when the
        // answer comes.
        this.isPending = true;
        SupremediceModel.ins().send2(kind);
    }

    private roll(): void {
        this.isRolling = true;
        this.img_resultGroup.visible = this.grp_idle.visible = false;
        const clip = this.effGroup.addChild(new MovieClip(THROW));
        clip.play(1, () => {
            clip.dispose();
            this.img_resultGroup.visible = true;
            // The result grows to 1.2 times its size over 500, then rests for 1000, so rolled runs
            // 1500 after the clip has ended.
            this.tween(this.img_resultGroup)
                .to({ scaleX: GROWN, scaleY: GROWN }, GROWS, Easing.Back.Out)
                .wait(STAYS)
                .call(() => this.rolled());
        });
    }

    private rolled(): void {
        this.isPending = this.isRolling = false;
        this.img_resultGroup.scaleX = this.img_resultGroup.scaleY = 1;
        const faces = gd.shaizi.cfgData?.number ?? [];
        const [face] = faces;
        // Goes on only for three equal faces: 4, 4, 4 passes, 3, 5, 1 stops at the 5, and an empty
        // or short throw stops as well.
        if (!face || faces.length < 3 || faces.some(other => other !== face)) return;
        // A throw of 4, 4, 4 gives “4，4，4”, which fills {0} in both texts.
        const three = faces.join('，');
        this.txt_Labal1.text = Lang.get('恭喜摇中{0}获得生命提升效果', three);
        this.txt_Labal2.text = Lang.get('可进入{0}骰王地图', three);
        for (const die of [this.img1, this.img2, this.img3]) die.source = faceOf(face);
        this.congratulate(true);
    }

    private congratulate(isShown: boolean): void {
        this.cpm_Group.visible = isShown;
    }
}
