import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { GuildRecord } from './guilds/records';
import { unlearned } from './newRole';
import type { Account, Role } from './Role';

/** Rises with every change that older files cannot be brought up to. */
const VERSION = 2;

interface Saved {
    version: number;
    nextId: number;
    accounts: Account[];
    guilds?: GuildRecord[];
    /** Name of a neighbour -> its role's id. */
    neighbours?: Record<string, number>;
    /** How many ms the world is ahead of the machine's clock. */
    ahead?: number;
    /** What was ordered and not handed over yet, by the order's number. */
    orders?: Record<string, Order>;
    /** What features keep for everybody, by their names. */
    shared?: Record<string, unknown>;
}

export interface Order {
    uid: number;
    product: number;
    isPaid: boolean;
}

/** All accounts in one file; written beside it first, so that a crash never leaves half a file. */
export class SaveFile {
    private readonly data: Saved;
    /** What lies in the file. */
    private written = '';
    /** The disk did not take them the last time. */
    private isRefused = false;

    /** Without a `file` nothing outlives the run. */
    constructor(private readonly file: string | null) {
        this.data = file && existsSync(file) ? read(file) : empty();
    }

    account(name: string): Account {
        const known = this.data.accounts.find(account => account.name === name);
        if (known) return known;
        const account = { name, lastUid: 0, roles: [] };
        this.data.accounts.push(account);
        return account;
    }

    /** Moves the world's date on, for good; answers how far it is ahead by now. */
    moveAhead(by: number): number {
        this.data.ahead = (this.data.ahead ?? 0) + Math.max(0, by);
        return this.data.ahead;
    }

    /** What a feature keeps for everybody, by its name. */
    shared<S>(name: string, create: () => S): S {
        this.data.shared ??= {};
        this.data.shared[name] ??= create();
        return this.data.shared[name] as S;
    }

    get orders(): Record<string, Order> {
        this.data.orders ??= {};
        return this.data.orders;
    }

    get guilds(): GuildRecord[] {
        this.data.guilds ??= [];
        return this.data.guilds;
    }

    /** The id that a neighbour has in every run. */
    idOf(neighbour: string): number {
        this.data.neighbours ??= {};
        this.data.neighbours[neighbour] ??= this.newId();
        return this.data.neighbours[neighbour];
    }

    roles(): Role[] {
        return this.data.accounts.flatMap(({ roles }) => roles);
    }

    isNameTaken(roleName: string): boolean {
        return this.roles().some(({ name }) => name === roleName);
    }

    /** A number that no role or thing has had. */
    newId(): number {
        return this.data.nextId++;
    }

    /** Writes whatever has changed since the last time; what the disk refuses is tried again the next time. */
    write(): void {
        if (!this.file) return;
        const text = JSON.stringify(this.data);
        if (text === this.written) return;
        try {
            mkdirSync(path.dirname(this.file), { recursive: true });
            writeFileSync(`${this.file}.new`, text);
            renameSync(`${this.file}.new`, this.file);
            this.written = text;
            if (this.isRefused) console.error('The roles are saved again.');
            this.isRefused = false;
        } catch (error) {
            if (!this.isRefused)
                console.error(`The roles can't be saved. What they gain is lost if that lasts to the end. ${error}`);
            this.isRefused = true;
        }
    }
}

const empty = (): Saved => ({ version: VERSION, nextId: 4294967297, accounts: [] });

function read(file: string): Saved {
    try {
        const saved = JSON.parse(readFileSync(file, 'utf8')) as Saved;
        if (saved.version !== VERSION) throw new Error(`They are of version ${saved.version}, not ${VERSION}.`);
        for (const role of saved.accounts.flatMap(({ roles }) => roles))
            Object.assign(role, { ...unlearned(), ...role });
        return saved;
    } catch (error) {
        let aside = `${file}.broken`;
        for (let count = 2; existsSync(aside); count++) aside = `${file}.broken${count}`;
        renameSync(file, aside);
        console.error(`The saved roles could not be read and were put aside as ${aside}:`, error);
        return empty();
    }
}
