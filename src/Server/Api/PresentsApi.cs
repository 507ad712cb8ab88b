using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

sealed class PresentsApi : IApi
{
    const int MostAtOnce = 100;

    /// <summary>More than any player gets in the time until presents expire.</summary>
    const int ExpiredKept = 500;

    public void Map(ApiRoutes routes)
    {
        routes.UserRecord("present_boxes", Box);
        routes.NewPlayer(Welcome);
        routes.WeekOver(ForgetExpired);
        routes.Get("presents", call => call.Answer("u.present_boxes"));
        routes.Post("presents/receive", Receive);
        routes.Post("presents/receive_all", ReceiveAll);
    }

    static PresentBoxDTO Box(Call call)
    {
        var presents = call.State.Get<PresentsSection>();
        var waiting = Waiting(call);
        var badges = Missions.Badges(call);
        return new()
        {
            TotalCount = waiting.Count,
            Presents = waiting,
            ReceivedPresents = presents.Received,
            MissionRewardReceivableCount = badges.Missions,
            CollectionRewardReceivableCount = badges.Collection,
            IsPanelMissionReceivable = badges.IsPanelReady,
        };
    }

    public static List<PresentDTO> Waiting(Call call) =>
        [.. call.State.Get<PresentsSection>().Waiting.Where(present => !IsOver(present, call.Moment))];

    static object Receive(Call call)
    {
        var id = call.Long("present_id");
        var present = call.State.Get<PresentsSection>().Waiting.Find(present => present.Id == id);
        Refusal.Unless(present != null, "このプレゼントは受け取れません。");
        Refusal.Unless(!IsOver(present, call.Moment), "受取期限が過ぎたため、受け取れません。");
        Take(call, present);
        return Answer(call);
    }

    /// <summary>
    /// Takes up to a hundred presents by age. "asc" starts with the newest: clients request those that their list shows first. Presents
    /// that would exceed the limit on stamina stay in the box.
    /// </summary>
    static object ReceiveAll(Call call)
    {
        var waiting = Waiting(call);
        if (call.Text("order_type") != "desc")
            waiting.Reverse();
        Refusal.Unless(waiting.Count > 0, "受け取れるプレゼントがありません。");
        var fitting = waiting.Where(present => HasRoom(call, present)).Take(MostAtOnce).ToList();
        Refusal.Unless(fitting.Count > 0, Full);
        // Take the newest last, so that it is first among the received ones.
        foreach (var present in fitting.OrderBy(present => present.Id))
            if (HasRoom(call, present))
                Take(call, present);
        return Answer(call);
    }

    const string Full = "スタミナが上限に達するため、受け取れません。";

    static Envelope Answer(Call call) => call.RewardAnswer("u.present_boxes u.emblem_point");

    static void Take(Call call, PresentDTO present)
    {
        Refusal.Unless(HasRoom(call, present), Full);
        var presents = call.State.Get<PresentsSection>();
        presents.Waiting.Remove(present);
        presents.Received.Insert(0, present);
        if (presents.Received.Count > PresentsSection.HistoryKept)
            presents.Received.RemoveAt(PresentsSection.HistoryKept);
        present.ReceivedAtText = call.Moment.Text();
        call.Grant(present.ItemCode, present.Quantity);
    }

    static bool HasRoom(Call call, PresentDTO present) => !call.WastesStamina(present.ItemCode, present.Quantity);

    static bool IsOver(PresentDTO present, DateTimeOffset now) => !now.IsWithin("", present.ExpiredAtText);

    /// <summary>
    /// Expired presents are only hidden, because the clock may be wrong. Of those that had expired before the player's last login, the
    /// oldest are deleted, so that the file doesn't grow for ever.
    /// </summary>
    static void ForgetExpired(Call call)
    {
        var (waiting, lastHere) = (call.State.Get<PresentsSection>().Waiting, call.State.Get<AccountSection>().LastLoginAt);
        var forgotten = waiting
            .FindAll(present => IsOver(present, lastHere) && IsOver(present, call.Moment))
            .SkipLast(ExpiredKept)
            .ToHashSet();
        waiting.RemoveAll(forgotten.Contains);
    }

    static void Welcome(Call call)
    {
        call.State.Send(Codes.FreeGem, 1500, "ようこそ！　冒険のはじまりに、ささやかな贈りものです。");
        call.Send(BoxContent.SupplyBox, 3, "仲間を育てる支度に。中身はひとつずつ選べます。");
        call.Send(BoxContent.InkBox, 5, "色は好みでどうぞ。");
    }
}
