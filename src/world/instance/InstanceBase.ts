import type { Observer } from '#core/DataBase';
import { GameEvent, GameEventCenter, type GameEventHandler } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';

/** What every map controller starts and ends with: it hears of the models that maps depend on. */
export class InstanceBase implements Observer, GameEventHandler {
    init(): void {
        for (const model of [gd.inst, gd.player, gd.skill, gd.union]) model.addObserver(this);
        GameEventCenter.Instance.addListener(GameEvent.reconnected, this);
    }

    dispose(): void {
        gd.arpgInst.sendNotif(Notif.mapControllerDisposed);
        for (const model of [gd.inst, gd.player, gd.skill, gd.union]) model.removeObserver(this);
        GameEventCenter.Instance.removeListener(GameEvent.reconnected, this);
    }

    centerEventHandler(id: number): void {
        if (id === GameEvent.reconnected && gd.nest) gd.nest.teamData = null;
        else if (id === GameEvent.connectionLost) this.disConnectHandler();
    }

    update(_id: number, _data?: unknown): void {}

    updateTime(_time: number): void {}

    activateRew(): void {}

    disConnectHandler(): void {}
}
