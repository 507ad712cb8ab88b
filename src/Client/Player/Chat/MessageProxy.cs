/*
 * Sends the chat's requests under one base path and unwraps the lists from the MessageAPIs member
 * of the answers. Room builds the parameters that both message loads share, while Ask serves the
 * lists that need none. Failures leave through OrThrow as exceptions, which MessageModel relies on
 * to flag missed messages.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for the chat.</summary>
public sealed class MessageProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/messages";

    public async Task<IReadOnlyList<MessageDTO>> Get(int channel, long roomId, bool cancelAutoHideLoadingFlag) =>
        (await GetJson<MessageDTOs>(Path, Room(channel, roomId), cancelAutoHideLoadingFlag).OrThrow()).MessageAPIs.Messages;

    /// <summary>Like <see cref="Get"/>, but without blocking the player.</summary>
    public async Task<IReadOnlyList<MessageDTO>> GetInBackground(int channel, long roomId) =>
        (await GetInBackground<MessageDTOs>(Path, Room(channel, roomId)).OrThrow()).MessageAPIs.Messages;

    /// <summary>
    /// Returns no message, so the caller sees the sent one only by push or by loading again.
    /// MessageModel passes an empty stampCode for plain text.
    /// </summary>
    public Task Post(int channel, long roomId, string content, string stampCode) =>
        NonResultPostJson(
                Path,
                new()
                {
                    ["channel"] = channel,
                    ["room_id"] = roomId,
                    ["content"] = content,
                    ["stamp_code"] = stampCode,
                }
            )
            .OrThrow();

    public async Task<IReadOnlyList<FayeChannelDTO>> GetChannels(bool cancelAutoHideLoadingFlag) =>
        (await Ask("/channels", cancelAutoHideLoadingFlag)).Channels;

    public async Task<IReadOnlyList<ChatRoomDTO>> GetRooms(bool cancelAutoHideLoadingFlag) =>
        (await Ask("/rooms", cancelAutoHideLoadingFlag)).Rooms;

    public async Task<IReadOnlyList<StampDTO>> GetStamps(bool cancelAutoHideLoadingFlag) =>
        (await Ask("/stamps", cancelAutoHideLoadingFlag)).Stamps;

    static Param Room(int channel, long roomId) => new() { ["channel"] = channel, ["room_id"] = roomId };

    /// <summary>
    /// The suffix is appended to Path unchanged, so it must begin with a slash. The answer type is
    /// the same for each list, and the caller picks the member it asked for.
    /// </summary>
    async Task<MessageAPIDTO> Ask(string what, bool cancelAutoHideLoadingFlag) =>
        (await GetJson<MessageDTOs>(Path + what, null, cancelAutoHideLoadingFlag).OrThrow()).MessageAPIs;
}
