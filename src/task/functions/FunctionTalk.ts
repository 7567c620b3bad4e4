import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { NpcDialogBase } from '#ui/npc/NpcDialogBase';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcFigure } from '#ui/npc/NpcFigure';

interface Parts {
    txt_name: Label;
    txt_desc: Label;
    grp_figure: Group;
    btn_close: Button;
}

export const closeTalk = (): void => NpcDialogManager.Instance.closeTip();

/** Base of talks with those who do one thing for the player. */
export abstract class FunctionTalk extends needs<Parts>()(NpcDialogBase) {
    private readonly figure = Object.assign(new NpcFigure(), { x: 55, y: 126 });

    protected override myCreated(): void {
        this.addAutoEventListener(closeTalk, this.btn_close);
    }

    override clear(): void {
        super.clear();
        this.figure.dispose();
    }

    /** Shows who speaks, and his words. */
    protected present({ title, model }: Row<'npc'>, words: string): void {
        this.txt_name.text = title;
        this.say(this.txt_desc, words);
        this.figure.init(this.grp_figure, model, 1.2);
    }
}
