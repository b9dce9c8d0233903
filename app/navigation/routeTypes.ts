import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { ComponentType } from 'react';

/**
 * The parameters of each screen. A feature declares its own in its `screens.ts`; a screen that is not named takes
 * none, and one that can do without them adds `| undefined`.
 *
 * @example
 * declare module 'app/navigation/routeTypes' {
 *   interface RouteParams {
 *     OrderDetails: { orderId: string };
 *   }
 * }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RouteParams {}

/** The shell declares `navigators` and `aliases` here, so that the names follow its route table. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RouteTree {}

type Navigators = RouteTree['navigators'];
type Aliases = RouteTree['aliases'];
type RoutesOf<Name extends keyof Navigators> = Name extends unknown
  ? keyof Navigators[Name]['routes']
  : never;
type RowsOf<Name extends keyof Navigators> = Name extends unknown
  ? Navigators[Name]['routes'][keyof Navigators[Name]['routes']]
  : never;

export type RouteName = RoutesOf<keyof Navigators> | keyof Aliases;

/** A screen goes by the name of its route, unless its row gives it another. */
export type ScreenName = RouteName | Extract<RowsOf<keyof Navigators>, { screen: string }>['screen'];

/** A route inside a navigator, with the parameters of that route. */
type Inner<Name> = Name extends RouteName
  ? Name extends PlainRoute
    ? { screen: Name; params?: ParamsOf<Name> }
    : { screen: Name; params: ParamsOf<Name> }
  : never;

/** A navigator is opened at its first screen or at one that is named. One that searches finds any route by its name. */
type NavigatorParams<Name extends keyof Navigators> =
  | undefined
  | Inner<RoutesOf<Name>>
  | {
      screen: Navigators[Name] extends { searches: true } ? PlainRoute : PlainRouteOf<Name>;
      params?: undefined;
    };

type OwnOrInner<Name> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : Name extends keyof Aliases
    ? OwnOrInner<Aliases[Name]>
    : Name extends keyof Navigators
      ? NavigatorParams<Name>
      : Name extends 'Home'
        ? NavigatorParams<'Tabs'>
        : undefined;

/** Looked up in a table, since the compiler would otherwise follow the navigators inside each other for ever. */
type ParamsTable = { [Name in ScreenName]: OwnOrInner<Name> };

export type ParamsOf<Name extends ScreenName> = Name extends unknown ? ParamsTable[Name] : never;

type NeedsParams = {
  [Name in keyof RouteParams]: undefined extends RouteParams[Name] ? never : Name;
}[keyof RouteParams];

/** The routes that can be opened by their name alone, as menus and tables do. */
export type PlainRoute = Exclude<RouteName, NeedsParams>;

export type PlainRouteOf<Name extends keyof Navigators> = Extract<RoutesOf<Name>, PlainRoute>;

/** What follows the name in a call that opens the route. */
export type ParamsArgument<Name extends RouteName> = [Name] extends [PlainRoute]
  ? [params?: ParamsOf<Name>]
  : [params: ParamsOf<Name>];

type Open = <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) => void;

/** What is needed to open a route. */
export interface Navigation {
  navigate: Open;
}

type Untyped = 'navigate' | 'push' | 'replace' | 'popTo' | 'setParams' | 'getParent';

/** The `navigation` of a screen. */
export interface ScreenNavigation extends Navigation, Omit<StackNavigationProp<ParamListBase>, Untyped> {
  push: Open;
  replace: Open;
  popTo: Open;
  getParent(): ScreenNavigation | undefined;
}

/** What the navigators hand to the screen of that name. Without a name: to a screen that reads no parameters. */
export interface ScreenProps<Name extends ScreenName = never> {
  navigation: ScreenNavigation & ([Name] extends [never] ? unknown : OwnParams<Name>);
  route: { name: string } & ([Name] extends [never] ? unknown : { params: ParamsOf<Name> });
}

interface OwnParams<Name extends ScreenName> {
  setParams(params: Partial<NonNullable<ParamsOf<Name>>>): void;
}

/** What a feature folder offers to the navigators: its screens by name, each loaded when it is first opened. */
export type Screens = { [Name in ScreenName]?: () => Promise<ComponentType<ScreenProps<Name>>> };
