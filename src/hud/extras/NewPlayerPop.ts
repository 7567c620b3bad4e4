import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const PATIENCE = 15;
const [WOMAN, MAGE, TAOIST] = [2, 2, 3];

/** Welcomes a new hero, whose story begins when it is closed. */
export class NewPlayerPop extends skinned(PopUpBase, 'NewPlayerPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.closeUI(), this.btn_start);
    }

    override refr(): void {
        super.refr();
        const { career, sex, roleName } = gd.player;
        const figure = career === MAGE ? 'mage' : career === TAOIST ? 'taoist' : 'warrior';
        this.img_hero.source = `fig_${figure}${sex === WOMAN ? '_woman' : ''}`;
        this.txt_text.text = Lang.get(
            '{0}，黄巾四起，天下大乱。涿县城中，有人正在招募义士。拿起你的兵器，从这里开始，写下你的名字。',
            roleName,
        );
        let left = PATIENCE;
        const count = (): void => {
            this.btn_start.label = Lang.get('踏上征程({0})', left);
            if (left-- <= 0) this.closeUI();
        };
        count();
        this.every(1000, count);
    }

    override closed(): void {
        super.closed();
        gd.player.waitToStart = false;
        gd.task.gotask(gd.task.currentMainTask);
    }
}
