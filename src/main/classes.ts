type Module = Readonly<Record<string, unknown>>;

/** Every class of the client, found by its file's name: nobody keeps a list of them. Those of `windows.ts` come later. */
export const classes: Record<string, unknown> = {};

export function addClasses(files: Readonly<Record<string, Module>>): void {
    for (const [path, module] of Object.entries(files)) {
        const name = nameOf(path);
        if (!(name in module)) continue;
        if ((classes[name] ?? module[name]) !== module[name]) throw new Error(`Two files have a ${name}`);
        classes[name] = module[name];
    }
}

export const nameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1, -'.ts'.length);

addClasses(
    import.meta.glob<Module>(
        [
            '../{world,ui,hud,task,bag,activity/buttons}/**/*.ts',
            '../{core,character,store,boss,activity,growth,social,crossserver}/**/*Data.ts',
            '!../hud/{map,settings,skills}/**/*.ts',
            '!../task/{guide,hunts}/**/*.ts',
            '!../bag/{artifacts,boxes,counts,gifts,recycling,warehouse}/**/*.ts',
            '!../**/*.{test,scene,bench}.ts',
            '!../**/test*.ts', // what tests share
        ],
        { eager: true },
    ),
);
