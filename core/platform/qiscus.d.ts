/** Types for the parts of the chat service's library that the app uses. */
declare module 'qiscus-sdk-core' {
  interface InitOptions {
    AppId: string;
    baseURL?: string;
    /** If true, `init` first loads the chat library's settings from the chat server. This is the default. */
    withConfig?: boolean;
    enableRealtimeLB?: boolean;
  }

  /** Sends requests to the chat server. Most methods resolve with only a part of the response. */
  interface RoomAdapter {
    getOrCreateRoom(userId: string, options?: object): Promise<unknown>;
    getRoomById(id: string): Promise<{ results?: { room?: unknown; comments?: unknown } }>;
    createRoom(name: string, userIds: readonly string[], options: { avatarURL?: string }, more: object): Promise<unknown>;
    updateRoom(room: { id: number; room_name?: string; avatar_url?: string; options?: object }): Promise<unknown>;
    addParticipantsToGroup(roomId: string, userIds: readonly string[]): Promise<unknown>;
    removeParticipantsFromGroup(roomId: string, userIds: readonly string[]): Promise<unknown>;
  }

  interface UserAdapter {
    loadRoomList(query: { page: number; limit: number; show_participants: boolean; show_empty: boolean }): Promise<unknown>;
    loadComments(roomId: string, query: { last_comment_id?: number; after?: boolean; limit?: number }): Promise<unknown>;
    postComment(roomId: string, text: string, uniqueId: string, type: 'text' | 'custom', payload?: object): Promise<unknown>;
    /** The HTTP client with which the adapter sends its requests. */
    HTTPAdapter: { post(path: string, body: object): Promise<unknown> };
    deleteComment(roomUniqueId: string, uniqueIds: readonly string[]): Promise<unknown>;
    clearRoomMessages(roomUniqueIds: readonly string[]): Promise<unknown>;
  }

  export default class QiscusSDK {
    enableRealtime: boolean;
    presensePublisherId: ReturnType<typeof setInterval>;
    /** `roomAdapter` and `userAdapter` are `undefined` until a user has signed in. */
    roomAdapter: RoomAdapter;
    userAdapter: UserAdapter;
    init(options: InitOptions): Promise<void>;
    setUser(userId: string, key: string, name: string): Promise<unknown>;
    closeRealtimeConnection(): Promise<unknown>;
  }
}
