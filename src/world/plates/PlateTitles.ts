import { cm } from '#core/cm';
import type { GameTime } from '#core/GameTime';
import { Container } from '#platform/display';
import { SingleAnimationPlayer } from '../avatar/SingleAnimationPlayer';

const EFFECT_LAYER = 7;
const ROOM = 36;
const SLOTS = 4;

interface Title {
    title: number;
    player: SingleAnimationPlayer | null;
}

/** The titles that somebody has earned, one over the other: each is an effect. */
export class PlateTitles extends Container {
    private readonly players = Array.from({ length: SLOTS }, (): Title => ({ title: 0, player: null }));

    /** How many are seen. */
    get count(): number {
        return this.players.reduce((sum, { player }) => sum + (player ? 1 : 0), 0);
    }

    /** Shows a title in a slot; 0: none. */
    show(slot: number, title: number): void {
        const before = this.players[slot];
        if (before?.title === title) return;
        before?.player?.dispose();
        const effect = cm.effect[cm.title[title]?.specially ?? 0];
        const player = effect ? SingleAnimationPlayer.create() : null;
        if (effect && player) {
            player.addType(EFFECT_LAYER, effect.model);
            player.scale = (effect.show || 100) / 100;
            player.setAction(effect.action || 1, effect.dir, true);
            player.addToParent(this);
        }
        this.players[slot] = { title, player };
        let y = 0;
        for (const { player: shown } of this.players) {
            if (!shown) continue;
            shown.y = y;
            y -= ROOM;
        }
    }

    render(time: GameTime): void {
        for (const { player } of this.players) player?.render(time);
    }

    override destroy(): void {
        for (const { player } of this.players) player?.dispose();
        this.players.length = 0;
        super.destroy();
    }
}
