/*
 * Answers the chat's HTTP calls and keeps the player's stamps. Room turns the request's channel
 * and room id into a ChatRoom, and Answer puts a MessageAPIDTO into the user data as "messages"
 * before it builds the envelope. A post is checked first and handed to the room and the neighbours
 * through OnceSaved. Stamps have two records: the owned ones in BelongingsSection and the unseen
 * ones in ChatSection, which Grant adds to and a request for the stamp list empties.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Chat;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Api;

/// <summary>The chat's calls: past messages, rooms and stamps. New messages arrive over the socket.</summary>
sealed class MessagesApi(ChatHall hall, Neighbours neighbours) : IApi
{
    const int LongestMessage = 60;

    public void Map(ApiRoutes routes)
    {
        routes.Get("messages", call =>
        {
            var room = Room(call);
            neighbours.Prepare(room);
            return Answer(call, new MessageAPIDTO { Messages = room.Messages });
        });
        routes.Post("messages", Post);
        routes.Get("messages/channels", call => Answer(call, new MessageAPIDTO { Channels = [.. Channels(call)] }));
        routes.Get("messages/rooms", call => Answer(call, new MessageAPIDTO { Rooms = ChatHall.Rooms }));
        routes.Get("messages/stamps", call =>
        {
            // Stamps copies its result into a list before the clearing, so this answer still marks
            // the unseen stamps as new and the next one doesn't.
            var answer = Answer(call, new MessageAPIDTO { Stamps = Stamps(call) });
            call.State.Get<ChatSection>().NewStamps.Clear();
            return answer;
        });
        routes.Get("stamps", call => call.AnswerWhole("u.stamps r.stamps"));

        routes.UserList("stamps", Stamps);
        routes.Grants(ItemMaster.ITEM_KIND.Stamp, Grant);
        routes.NewPlayer(call =>
        {
            foreach (var stamp in call.World.Rows<StampMaster>().Where(stamp => stamp.IsDefault == "1"))
                call.Grant(Codes.ItemOf(stamp.Code), 1);
        });
    }

    object Post(Call call)
    {
        var room = Room(call);
        var (words, stamp) = (call.Words("content", LongestMessage), call.Text("stamp_code"));
        Refusal.Unless(words.Length > 0 || stamp.Length > 0, "メッセージを入力してください。");
        // A message without a stamp skips this check. Words and a stamp may also come together.
        Refusal.Unless(stamp.Length == 0 || call.Owns(ItemMaster.ITEM_KIND.Stamp, stamp), "このスタンプはまだ持っていません。");
        call.Happened(MissionEnum.KIND.Chat);
        var message = ChatHall.Message(ProfileApi.Profile(call), call.Moment, words, stamp);
        call.State.OnceSaved(() =>
        {
            room.Say(message);
            neighbours.Hear(room, message);
        });
        // The room gets the message in the OnceSaved callback, so it is not counted on to be in
        // room.Messages yet and is appended here for the sender.
        return Answer(call, new MessageAPIDTO { Messages = [.. room.Messages, message] });
    }

    ChatRoom Room(Call call)
    {
        var id = call.Long("room_id");
        // An unknown id gives an empty code, and a null from Find becomes a bad request.
        var code = ChatHall.Rooms.FirstOrDefault(room => room.Id == id)?.Code ?? "";
        return hall.Find(call.Int("channel"), code) ?? throw Refusal.BadRequest();
    }

    IEnumerable<FayeChannelDTO> Channels(Call call) =>
        Enumerable
            .Range(1, ChatHall.ChannelCount)
            .Select(channel => new FayeChannelDTO
            {
                Host = ChatEndpoints.Address(call.Visit.Request, channel),
                Channel = channel,
                TrafficType = hall.TrafficOf(channel),
            });

    static Envelope Answer(Call call, MessageAPIDTO messages)
    {
        call.User.Set("messages", messages);
        return call.Answer();
    }

    static List<StampDTO> Stamps(Call call)
    {
        var unseen = call.State.Get<ChatSection>().NewStamps;
        return [.. call.State.Get<BelongingsSection>().Stamps.Select(code => new StampDTO { Code = code, IsNew = unseen.Contains(code) })];
    }

    static void Grant(Gift gift)
    {
        // If nothing was added, the stamp is neither marked as unseen nor reported as changed.
        if (!gift.AddTo(gift.Call.State.Get<BelongingsSection>().Stamps))
            return;
        gift.Call.State.Get<ChatSection>().NewStamps.Add(gift.Item.KindCode);
        gift.Call.Reward.Changed("stamps", new StampDTO { Code = gift.Item.KindCode, IsNew = true });
    }
}
