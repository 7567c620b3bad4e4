import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { js_gameVars, qufu } from '#core/settings';
import { GameState, GameStateManager } from '#core/start/GameStateManager';
import { Vars } from '#core/Vars';
import { VekGame } from '#core/VekGame';
import { log } from '#platform/log';
import type { IReceiveHandler } from './connection/Connection';
import { sendLoginParams } from './connection/loginParams';
import { UserModel } from './messages/groups/UserModel';
import type { InBuffer } from './messages/InBuffer';
import { wire } from './messages/wire';

const HEARTBEAT_ANSWER = 1010;

/** Takes what comes from the server once the client owns the connection. */
export class MessageHandler implements IReceiveHandler {
    received(id: number, body: InBuffer): void {
        if (js_gameVars.mylog && id !== HEARTBEAT_ANSWER) log.info(`received msg from server...${id}`);
        wire.received(id, body);
    }

    /** The socket is open: log in again when the player was in the game, else let the player log in. */
    connected(enterLogin = true): void {
        if (gd.serv.reconnecting) this.login();
        else if (enterLogin) GameStateManager.Instance.changeGameState(GameState.login);
        gd.serv.startHeartBeats();
    }

    disConnect(): void {
        GameEventCenter.Instance.dispatcher(GameEvent.connectionLost);
    }

    connectError(): void {
        GameEventCenter.Instance.dispatcher(GameEvent.connectionError);
    }

    private login(): void {
        VekGame.Instance.reconnecting.answer.expect();
        sendLoginParams(js_gameVars, qufu, true);
        UserModel.ins().send1(
            gd.serv.loginName,
            Vars.serverid,
            Vars.platform,
            Vars.client,
            '',
            Vars.userIp,
            Vars.middleVersion,
            String(Vars.$channel ?? ''),
            String(Vars.qudao),
            Vars.is_adult,
            Vars.token,
        );
    }
}
