type Module = Readonly<Record<string, unknown>>;

/** Every class of the client, found by its file's name: nobody keeps a list of them. */
const FILES = import.meta.glob<Module>(
    [
        '../{world,ui,hud,character,task,bag,store,boss,activity,growth,social,crossserver}/**/*.ts',
        '../core/*Data.ts',
        '!../**/*.{test,scene,bench}.ts',
        '!../**/test*.ts', // what tests share
    ],
    { eager: true },
);

export const classes: Record<string, unknown> = {};
for (const [path, module] of Object.entries(FILES)) {
    const name = path.slice(path.lastIndexOf('/') + 1, -'.ts'.length);
    if (name in module) classes[name] = module[name];
}
