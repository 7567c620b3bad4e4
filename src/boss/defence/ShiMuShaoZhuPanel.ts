import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { DefencePanel } from './DefencePanel';
import { monstersOf, waveCount } from './guards';

/** How the defence with guards stands. */
export class ShiMuShaoZhuPanel extends DefencePanel {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.shiMuShaoZhu);
        this.showState();
    }

    override update(id: number): void {
        if (id === Notif.guardDefenceChanged) this.redraw(this.showState);
    }

    private showState(): void {
        const { count, currentIntegral, monsterDieCount } = gd.shiMuShaoZhu;
        const monsters = monstersOf(count);
        this.followTime();
        this.showWave(count, waveCount());
        this.label_enemy.text = monsters === undefined ? 0 : monsters - monsterDieCount;
        this.label_jifen.text = currentIntegral;
    }
}
