/*
 * Lets a fighter pick one of three skills before a battle and shows how far the others in both
 * camps are. gd.honourbattle holds the choices; updateInfo spreads them over two lists of five
 * places and fills the three offers. Tapping an offer only marks it through selectindex, and
 * confirming sends it. The window closes when battleSkillGranted arrives, not on the tap itself.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { GamepvpModel } from '#net/messages/groups/GamepvpModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { tipOn } from '#ui/tips/hoverTips';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';

type Choice = NonNullable<In<126038>['panelInfo'][number]>;

const TEAM = 5;
const OFFERS = 3;
const [CHOSEN, OFFERED] = ['bg_buff_8', 'bg_buff_7'];

/** The skill behind a row of choices. */
const skillOf = (row: number): Row<'skill'> | undefined =>
    cm.skill[readNumbers(cm.buffchoose[row]?.skillId ?? '')[0] ?? 0];

const pictureOf = (row: number): string => {
    const icon = skillOf(row)?.icon;
    return icon ? `S_${icon}` : '';
};

/** A fighter and the skill that he has taken; the place may still be free. */
class ChooserItem extends skinned(ItemRendererBase<Choice | null>, 'ChooseNewSkillPopSkin.list_own') {
    protected override toInitUIInfo(): void {
        tipOn(this.img_skill, ({ x, y }) => {
            // Read when the tip is asked for, so it matches the fighter whom the row shows at that
            // time.
            const skill = skillOf(this.data?.select ?? 0);
            if (skill) TipsManager.Instance.showTips(TipKind.skill, skill.id, undefined, x, y);
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        this.txt_name.text = data?.roleName ?? Lang.get('虚位以待');
        // There are three cases: no fighter is still connecting, a fighter with select 0 is still
        // choosing, and another number counts as chosen.
        this.txt_state.text = Lang.get(data ? (data.select ? '已选择' : '选择中') : '正在连接');
        this.img_skill.source = data ? pictureOf(data.select) : '';
    }
}

/** Before a battle between servers everybody takes one of three skills with him. */
export class ChooseNewSkillPop extends skinned(PopUpBase, 'ChooseNewSkillPopSkin') {
    selectindex = -1;

    override createBlackRect(): void {
        this.addShade(false);
    }

    override myCreated(): void {
        super.myCreated();
        this.list_own.itemRenderer = this.list_other.itemRenderer = ChooserItem;
        // The parts are named with the offer's index, img_shoose0 to img_shoose2, and the same
        // number goes to pick.
        for (let at = 0; at < OFFERS; at++)
            this.addAutoEventListener(() => this.pick(at), this.part(Image, `img_shoose${at}`));
        this.addAutoEventListener(this.confirm, this.btn_xz);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.honourbattle);
        // Clears the mark, as no offer has index -1. updateInfo leaves selectindex alone, so a
        // mark survives news of other fighters.
        this.pick(-1);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.battleSkillChoices) this.redraw(this.updateInfo);
        else if (id === Notif.battleSkillGranted) this.closeUI();
    }

    private updateInfo(): void {
        const { myBuffPanelInfo: own, allBuffPanelInfo } = gd.honourbattle;
        if (!own) return;
        // Ids are objects, so equals is needed; comparing references could list the player twice.
        const others = Object.values(allBuffPanelInfo).filter(({ rId }) => !rId.equals(own.rId));
        // Fills up to five with null, which the renderer shows as a free place: three fighters
        // give two nulls. A sixth would be cut off.
        const places = (choices: readonly Choice[]): (Choice | null)[] =>
            Array.from({ length: TEAM }, (_, at) => choices[at] ?? null);
        this.list_own.items = places([own, ...others.filter(({ camp }) => camp === own.camp)]);
        this.list_other.items = places(others.filter(({ camp }) => camp !== own.camp));
        for (let at = 0; at < OFFERS; at++) {
            const row = own.cfgId[at] ?? 0;
            this.part(Image, `img_shoose${at}`).source = pictureOf(row);
            this.part(Label, `txt_skill${at}`).text = skillOf(row)?.name ?? '';
        }
    }

    private pick(offer: number): void {
        this.selectindex = offer;
        for (let at = 0; at < OFFERS; at++)
            this.part(Image, `img_select${at}`).source = at === offer ? CHOSEN : OFFERED;
    }

    private confirm(): void {
        // With selectindex -1 the lookup gives undefined, as it does without panel info, so both
        // end in the message.
        const row = gd.honourbattle.myBuffPanelInfo?.cfgId[this.selectindex];
        if (row) GamepvpModel.ins().send39(gd.arpgInst.cfgId, row);
        else ncm.err(Lang.get('请先选择技能'));
    }
}
