import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';

/** A skill of the auto-fight. */
export interface FightSkill {
    id: number;
    tips: string;
    /** Whether auto-fight casts it; left out where nothing is switched. */
    isOn?: boolean;
}

const FROM_SKILL = 3;

/** A skill that auto-fight may cast: a tap tells the page, a longer touch explains it. */
export class GuaJiZhanDouItem extends skinned(ItemRenderer<FightSkill>, 'GuaJiZhanDouItemSkin') {
    override createChildren(): void {
        super.createChildren();
        this.onTap(() => this.data && gd.player.sendNotif(Notif.fightSkillChosen, this.data.id));
        this.onLongPress(({ x, y }) => {
            if (this.data?.tips) TipsManager.Instance.showTips(TipKind.text, this.data.tips, FROM_SKILL, x, y);
        }, 400);
    }

    protected override dataChanged(): void {
        const { id = 0, isOn } = this.data ?? {};
        const row = cm.skill[id];
        this.img_icon.source = row ? ResUrl.url(row.icon.split('#')[0] ?? '', ResKind.skill) : '';
        this.txt_name.text = row?.name ?? '';
        this.img_light.visible = Boolean(isOn);
        this.img_check.source = isOn === undefined ? '' : isOn ? 'hide_select' : 'hide_unselect';
    }
}
