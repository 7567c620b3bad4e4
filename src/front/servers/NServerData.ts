/** What a server's state means to players. */
export const ServerState = { new: 1, good: 2, crowded: 3, maintenance: 4, none: 5 } as const;

/** One server of the game. */
export class NServerData {
    qufu_name = '';
    /** Its zone; 0: no server. */
    qufu_id = 0;
    show_state: number = ServerState.none;
    /** The socket listens 8000 above it. */
    gamePort = 0;
    /** Part of the host's name. */
    sNum = 0;
    cdn_version = '';
    /** The account was there lately. */
    Recently_login = false;

    /** Lists and files write a server as name, id, state, game port, server number, content version; `null` for anything else. */
    static from(row: unknown): NServerData | null {
        if (!Array.isArray(row) || row.length < 5) return null;
        const [name, id, state, gamePort, sNum, cdnVersion] = row as unknown[];
        return Object.assign(new NServerData(), {
            qufu_name: String(name ?? ''),
            qufu_id: Number(id) || 0,
            show_state: Number(state) || 0,
            gamePort: Number(gamePort) || 0,
            sNum: Number(sNum) || 0,
            cdn_version: String(cdnVersion ?? ''),
        });
    }
}
