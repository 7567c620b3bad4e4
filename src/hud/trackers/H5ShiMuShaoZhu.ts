import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ShimushaozhuModel } from '#net/messages/groups/ShimushaozhuModel';
import { UIBase } from '#ui/UIBase';

/** The setting of both kinds of guards; the third number is how many there can be. */
const GUARDS = 43306;

/** Follows the defence with guards. */
export class H5ShiMuShaoZhu extends skinned(UIBase, 'H5ShiMuShaoZhuSkin') {
    override myCreated(): void {
        super.myCreated();
        ShimushaozhuModel.ins().send1();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.shiMuShaoZhu);
        this.showInfo();
    }

    override update(id: number): void {
        if (id === Notif.guardDefenceChanged) this.redraw(this.showInfo);
    }

    private showInfo(): void {
        const { count, lowerGuard, seniorGuard, monsterDieCount } = gd.shiMuShaoZhu;
        const [low, high] = globalText(GUARDS)
            .split('|')
            .map(entry => readNumbers(entry)[2] ?? 0);
        this.label_guardLow.text = `${lowerGuard}/${low ?? 0}`;
        this.label_guardHigh.text = `${seniorGuard}/${high ?? 0}`;
        this.label_wave.text = Lang.get('第{0}波', count);
        const wave = cm.mongenGame[count];
        this.label_monster.text = wave ? wave.reduce((sum, { number }) => sum + number, 0) - monsterDieCount : 0;
    }
}
