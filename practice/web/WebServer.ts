import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { type Cashier, cashierPage, takeOrder } from './cashier';
import { sendFile } from './files';
import { drawRebate, type Rebates, rebateStatus } from './rebate';
import { firstServer, type Places, pageSettings, serverList } from './settings';

export const LOOPBACK = '127.0.0.1';

interface WebServerOptions extends Omit<Places, 'page'> {
    /** Port of pages, files and web service; 0 takes a free one. */
    port: number;
    /** The address that it listens on; without it, this machine alone can reach it. */
    host?: string;
    /** Folders whose files are served, searched in this order. */
    folders: readonly string[];
    /** Resolves once what `path` needs has been built; files asked for too early wait here. */
    ready(path: string): Promise<void>;
    /** Whether an account has entered the first server. */
    hasRoles(user: string): boolean;
    payments: Cashier & Rebates;
    /** What else the web service has an answer to; `null`: it never answers. */
    more?(path: string, query: URLSearchParams): string | null | undefined;
}

/** Page, files and the operator's web service. */
export class WebServer {
    private readonly server: Server = createServer((request, response) => {
        this.answer(request, response).catch(error => {
            if (error instanceof URIError) return response.writeHead(400).end(); // a broken % in the address
            console.error(error);
            response.destroy();
        });
    });

    constructor(private readonly options: WebServerOptions) {}

    /** Resolves with the port. */
    listen(): Promise<number> {
        return new Promise((done, fail) => {
            this.server.once('error', fail);
            this.server.listen(this.options.port, this.options.host ?? LOOPBACK, () => {
                const address = this.server.address();
                if (address && typeof address === 'object') this.options.port = address.port;
                done(this.options.port);
            });
        });
    }

    close(): Promise<void> {
        this.server.closeAllConnections();
        return new Promise(done => this.server.close(() => done()));
    }

    private async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
        const { host = `${LOOPBACK}:${this.options.port}` } = request.headers;
        const url = new URL(`http://${host}${request.url}`);
        const name = decodeURIComponent(url.pathname === '/' ? '/index.html' : url.pathname);
        response.setHeader('Access-Control-Allow-Origin', '*');
        const text = this.service(name, url) ?? this.options.more?.(name, url.searchParams);
        if (text === null) return;
        if (text !== undefined) {
            response.setHeader('Content-Type', `${TYPES[name] ?? 'text/plain'}; charset=utf-8`);
            response.setHeader('Cache-Control', 'no-store');
            response.writeHead(200).end(text);
            return;
        }
        await this.options.ready(name);
        // the built art is known as `resource/`, and some of it by the name below that
        const file = name.replace(/^\/resource\//, '/');
        if (await sendFile(request, response, this.options.folders, file)) return;
        response.writeHead(404).end();
    }

    /** What the operator's web service answers; undefined for a file. */
    private service(name: string, page: URL): string | undefined {
        const places = { ...this.options, page };
        const query = page.searchParams;
        if (name === '/settings.js') return pageSettings(places);
        if (name.startsWith('/list/serverlist/')) return JSON.stringify(serverList(places));
        if (name.startsWith('/list/gameserverlist/')) {
            const { resver, refer, domain } = serverList(places) as Record<string, unknown>;
            return JSON.stringify({ resver, refer, domain });
        }
        if (name.startsWith('/list/agreement/')) return JSON.stringify(AGREEMENTS);
        if (name === '/api/logchat.php') return JSON.stringify([{ lnum: 0 }]); // nothing is kept here
        if (name === '/api/recharge_option.php') return JSON.stringify({ data: [{ content: 1 }] });
        if (name === '/api/game_server_status.php') return JSON.stringify(rebateStatus(this.options.payments, query));
        if (name === '/api/beta_test_rebate.php') return JSON.stringify(drawRebate(this.options.payments, query));
        if (name === '/pay') return JSON.stringify(takeOrder(this.options.payments, page.origin, query));
        if (name === '/cashier') return cashierPage(this.options.payments, query);
        if (name === '/notice.txt') return JSON.stringify(NOTICES);
        if (name === '/recent')
            return JSON.stringify(this.options.hasRoles(query.get('loginname') ?? '') ? [firstServer(places)] : []);
        return undefined;
    }
}

const TYPES: Readonly<Record<string, string>> = {
    '/settings.js': 'text/javascript',
    '/cashier': 'text/html',
    '/identity': 'text/html',
};

const AGREEMENTS = {
    Agreement: '欢迎来到练习世界。这里只有你自己的电脑：没有真实的账号，也不会收取任何费用。',
    Privacy: '练习世界只在本机保存角色的进度，不收集任何个人信息。',
    Childrenprivacy: '',
    Thirdparty: '',
};

const NOTICES = {
    1: {
        title: '公告',
        desc: [
            '欢迎来到三国世界！',
            '中平元年，黄巾四起。涿县正在招募义士，与乡亲共守家园。',
            '每日登录、在线与冲级都有奖励，可在福利大厅与开服活动中领取。',
        ].join('\n\n'),
    },
    2: {
        title: '新手指引',
        desc: [
            '跟随左侧的任务，一步步熟悉战斗、拾取与穿戴。',
            '按住地面行走，点击怪物战斗；点击任务便会自动前往。',
            '打开背包，双击物品即可使用或穿戴。',
            '战败后会回到城中，备足药品便可再战。',
        ].join('\n\n'),
    },
};
