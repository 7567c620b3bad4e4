import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { Image } from '#kit/Image';
import { UIBase } from '#ui/UIBase';

/** Right of the middle, and above the lower edge; on desktops beside the list of attackers. */
const PLACE = { touch: [230, 210], desktop: [268, 310] } as const;
const SIZE = 64;

/** A floating button for the skill that the player has chosen in a battle. */
export class RandomSkillBtn1 extends UIBase {
    readonly img_skill = new Image();

    override myCreated(): void {
        super.myCreated();
        Object.assign(this, { width: SIZE, height: SIZE });
        this.addChild(Object.assign(new Image('main_skill_bg'), { width: SIZE, height: SIZE }));
        this.addChild(Object.assign(this.img_skill, { x: 6, y: 6, width: SIZE - 12, height: SIZE - 12 }));
        this.addAutoEventListener(this.usespskill, this);
    }

    override refr(): void {
        super.refr();
        const row = cm.buffchoose[gd.honourbattle.myBuffPanelInfo?.select ?? 0];
        const icon = cm.skill[readNumbers(row?.skillId ?? '')[0] ?? 0]?.icon;
        this.img_skill.source = icon ? `S_${icon}` : '';
    }

    override onResize(width: number, height: number): void {
        const [right, above] = Capability.mobileUI ? PLACE.touch : PLACE.desktop;
        Object.assign(this, { x: Math.floor(width / 2) + right, y: height - above });
    }

    private usespskill(): void {
        gd.arpgInst.sendNotif(Notif.mapSkillUsed);
    }
}
