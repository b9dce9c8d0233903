/** A request whose id and method have been validated. Its parameters have not. */
export interface EngineRequest {
  id: number | string;
  method: string;
  params: unknown[] | Record<string, unknown>;
  /** The requester's origin. The wallet sets it; it is never taken from the request itself. */
  origin?: string;
  /** Set on the in-page provider's own requests, which are not logged. */
  isVexelInternal?: boolean;
}

/** Answers a request, fails it, or hands it (or a changed copy) to the next one. */
export type Middleware = (
  request: EngineRequest,
  next: (request: EngineRequest) => Promise<unknown>,
) => unknown;

/** The parameters by position; none when they came by name. */
export const listOf = ({ params }: EngineRequest): unknown[] => (Array.isArray(params) ? params : []);

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export type MethodTable = Record<string, Middleware>;

/** Answers the methods that a table names and passes on all others. */
export const fromTable =
  (table: MethodTable): Middleware =>
  (request, next) =>
    Object.hasOwn(table, request.method) ? table[request.method](request, next) : next(request);
