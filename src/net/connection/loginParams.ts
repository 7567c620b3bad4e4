import { UserModel } from '../messages/groups/UserModel';

type Settings = { readonly [name: string]: unknown };

/** Message 1106, which goes before every login: who logs in, on whose word. `reconnect`: the role was already in the game. */
export function sendLoginParams(vars: Settings, qufu: Settings, reconnect = false): void {
    const params: [key: string, value: unknown][] = [
        ['platfrom', vars.platform], // spelled so
        ['qudao', vars.qudao],
        ['uid', vars.username],
        ['timestamp', vars.timestamp],
        ['tasktemplate', qufu.tasktemplate],
        ['fubentemplate', qufu.fubentemplate],
    ];
    if (reconnect) params.push(['reconnect', 1]);
    params.push(['app_id', vars.appid || ''], ['sign', vars.sign], ['v1', vars.v1], ['v2', vars.v2], ['v3', vars.v3]);
    UserModel.ins().send106(
        params.map(([key, value]) => ({ key, value: String(value ?? '') })),
        '',
    );
}
