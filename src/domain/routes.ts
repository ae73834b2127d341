export type Routes = Record<string, object | undefined>;
export type RouteName = keyof Routes & string;
