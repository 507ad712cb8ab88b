using Tarvo.Server.Content;

namespace Tarvo.Server.Pages;

/// <summary>The news: a few letters that stay, and an article for everything that begins and ends.</summary>
public sealed class News(Almanac almanac)
{
    public enum Topic
    {
        Important,
        Event,
        Campaign,
        Gacha,
    }

    /// <param name="ID">Never used again for another article, because clients remember what was read.</param>
    /// <param name="Begin">As "2031-05-14T04:00:00+09:00", like the end. An article without either stays.</param>
    public sealed record Article(int ID, Topic Topic, string Title, string Text, string Begin = "", string End = "");

    static readonly Article[] _letters =
    [
        new(
            1,
            Topic.Important,
            "ホシハリのくにへ、ようこそ",
            """
            はじめまして。空からはがれた星を拾い、シールにして、空に返す旅がはじまります。
            まずはメインクエストの桟橋へ。こまったときは、画面の名前のとなりの「？」や、メニューの「ヘルプ」が助けてくれます。
            ゆっくり、楽しんでいってください。
            """
        ),
        new(
            2,
            Topic.Important,
            "データ連携のおすすめ",
            """
            プレイヤーデータを消すときや、パソコンを変えるときは、その前にメニューの「データ連携」を開いてください。
            引継ぎの合言葉と、新しいパソコンへの移しかたがわかります。合言葉は、だれにも見せないでください。
            """
        ),
    ];

    /// <summary>All articles of the given time, latest first, followed by the letters that stay.</summary>
    public IReadOnlyList<Article> At(DateTimeOffset now) =>
        [
            .. Notices(almanac.At(now))
                .Concat(_letters)
                .Where(article => now.IsWithin(article.Begin, article.End))
                .OrderByDescending(article => article.Begin, StringComparer.Ordinal),
        ];

    public IReadOnlyList<int> IDsAt(DateTimeOffset now) => [.. At(now).Select(article => article.ID)];

    static IEnumerable<Article> Notices(GameWorld world)
    {
        foreach (var section in world.Rows<EventSectionMaster>().Where(row => row.Kind == (int)EventSectionMaster.KIND.Challenge))
            if (world.Find<EventMaster>(section.EventCode) is { } fair)
                yield return Notice(
                    Topic.Event,
                    $"「{fair.Name}」開催中！",
                    $"「{fair.Name}」がはじまりました。いまだけの出会いとごほうびが待っています。\nホームのバナーから、どうぞ。{FriendsOf(world, fair)}",
                    section.BeginningAt,
                    section.EndAt
                );
        foreach (var campaign in world.Rows<CampaignMaster>())
            yield return Notice(Topic.Campaign, campaign.Name, campaign.Description, campaign.BeginningAtText, campaign.EndAtText);
        foreach (var gacha in world.Rows<GachaMaster>().Where(row => row.BeginningAtText.Length > 0))
            yield return Notice(
                Topic.Gacha,
                $"「{gacha.Name}」登場",
                $"期間限定の「{gacha.Name}」{OpeningOf(world, gacha)}。\n出るものと割合は、ガチャ画面の「提供割合」で確かめられます。",
                gacha.BeginningAtText,
                gacha.EndAtText
            );
    }

    /// <summary>A gacha that takes only a fair's coins appears only to players who have enough.</summary>
    static string OpeningOf(GameWorld world, GachaMaster gacha) =>
        Lotteries.All.First(lottery => lottery.Code == gacha.Code).Buttons[0] is { Gems: null, FreePerDay: 0, Ticket: { } ticket }
            ? $"は、{world.Get<ItemMaster>(ticket.Item).Name}が{ticket.Amount}枚たまるとガチャ画面に並びます"
            : "が引けるようになりました";

    /// <summary>Names the units with a bonus, which contests don't list anywhere else.</summary>
    static string FriendsOf(GameWorld world, EventMaster fair)
    {
        var groups = world.Of<EventEffectGroupMaster>(row => row.EventCode, fair.Code);
        var friends = groups.SelectMany(group => world.Of<EventEffectUnitMaster>(row => row.EffectGroupCode, group.Code));
        var names = string.Join('、', friends.Select(friend => world.Get<UnitMaster>(friend.UnitCode).Name));
        return names.Length == 0 ? "" : $"\n得意なユニットは、{names}。そのシールを持っていると、みんなの与えるダメージが増えます。";
    }

    /// <summary>The begin is part of the id, so the same thing in another week is news again.</summary>
    static Article Notice(Topic topic, string title, string text, string begin, string end) =>
        new(1000 + Convert.ToInt32(CryptoLib.Sha256(title + begin)[..7], 16), topic, title, text, begin, end);
}
