import { Neighbour } from './Neighbour';

/** Strolls from one end of the town to the other, and looks about for a while. */
export class Wanderer extends Neighbour {
    private goal = { x: this.player.x, y: this.player.y };

    protected act(): void {
        if (this.goTo(this.goal, 1)) return;
        this.wait(2000 + 6000 * this.server.random());
        const { columns, rows } = this.field.grid;
        const [x, y] = [Math.floor(columns * this.server.random()), Math.floor(rows * this.server.random())];
        if (this.field.isFree(x, y) && !this.field.gateAt(x, y)) this.goal = { x, y };
    }
}
