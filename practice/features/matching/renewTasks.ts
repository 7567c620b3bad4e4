import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { begin } from '../../game/tasks/progress';

/** Tasks that come back each day, each the only one of its type. */
export function renewTasks(server: GameServer, player: Player, types: readonly number[]): void {
    for (const type of types) {
        const [task] = server.data.lines.get(type) ?? [];
        if (task) player.role.tasks[type] = begin(task);
    }
    // at midnight clients must hear of it; whoever has just come in hears of all tasks anyway
    server.clock.after(0, () => {
        if (server.find(player.lid) === player) server.tasks.show(player);
    });
}
