/*
 * Answers the calls of the home screen and gives a new player the first decoration. Map ties the
 * routes to handlers that share one HomeSection in the player's file: the new-player step fills
 * it, Setting reads it, and the two update calls change it and end in Answer, which also stores
 * the random-seal flag. The number of seal places is fixed when the player is made; UpdateSeals
 * moves and fills them but adds none. Enter builds the body for opening the screen: it first
 * brings the player's state up to date, then counts what is waiting, then turns the billboards of
 * the moment into banners and popups.
 */
using System.Numerics;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.Pages;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The home screen: its decoration, and its announcements.</summary>
sealed class HomeApi(Tickets tickets, News news, GameServerOptions options) : IApi
{
    /// <summary>For a new player, the hero steps out of the first seal in the middle of the meadow, with the others around it.</summary>
    public static Vector2 FirstPlace(Vector2 usual, int index) =>
        index switch
        {
            0 => new(-.3f, -2.75f),
            1 => new(4.2f, -1.2f),
            4 => new(-5.4f, -1.3f),
            6 => new(-3.4f, -1.5f),
            _ => usual,
        };

    public void Map(ApiRoutes routes)
    {
        routes.UserRecord("home_setting", Setting);
        routes.UserList("home_seals", call => call.State.Get<HomeSection>().Seals);
        routes.NewPlayer(call =>
        {
            // The background is granted as an item as well as set below, because homes/update_bg
            // accepts only a background that the player owns. Without the grant, the player
            // couldn't come back to this one after choosing another.
            call.Grant(Codes.ItemOf(HomeContent.FirstBackground), 1);
            var home = call.State.Get<HomeSection>();
            home.Setting = new HomeSettingDTO
            {
                Id = call.State.ID,
                PlayerId = call.State.ID,
                HomeBackgroundCode = HomeContent.FirstBackground,
            };
            // Select hands FirstPlace both the usual position and its index, so places 0, 1, 4 and
            // 6 move and the rest stay. Ids count from 1 and indexes from 0: place 0 has the id 1.
            // Places beyond the first stickers get an empty code, which UpdateSeals also takes to
            // mean a place without a seal.
            home.Seals =
            [
                .. HomeSealDTO
                    .DEFAULT_POSITION.Select(FirstPlace)
                    .Select(
                        (position, index) =>
                            new HomeSealDTO
                            {
                                Id = index + 1,
                                HomeSettingId = call.State.ID,
                                Index = index,
                                XPos = position.X,
                                YPos = position.Y,
                                // The player's first seals are already on the screen.
                                SealCode = index < LessonContent.FirstStickers.Count ? Codes.Seal(LessonContent.FirstStickers[index]) : "",
                            }
                    ),
            ];
        });
        routes.Get("players/enter_home", Enter);
        routes.Parting("homes/update_bg", call =>
        {
            // The code is written first and then checked. A refusal takes the change back, because
            // a call that throws leaves the section as the file has it.
            var setting = call.State.Get<HomeSection>().Setting;
            setting.HomeBackgroundCode = call.Text("home_background_code");
            Refusal.Unless(call.Owns(ItemMaster.ITEM_KIND.HomeBackground, setting.HomeBackgroundCode), "この背景はまだ持っていません。");
            return Answer(call);
        });
        routes.Parting("homes/update_seals", UpdateSeals);
    }

    /// <summary>Leaves out the background that a client is trying out, for which the record has a field.</summary>
    static object Setting(Call call)
    {
        var setting = call.State.Get<HomeSection>().Setting;
        // The fields are named one by one, so a field added to the record reaches clients through
        // this route only when it is added here too.
        return new
        {
            id = setting.Id,
            player_id = setting.PlayerId,
            home_background_code = setting.HomeBackgroundCode,
            is_random_seal = setting.IsRandomSeal,
        };
    }

    /// <summary>
    /// Takes the whole set of places at once. Codes are checked for ownership even when the game
    /// places the seals at random and they aren't stored.
    /// </summary>
    static object UpdateSeals(Call call)
    {
        var places = call.State.Get<HomeSection>().Seals;
        var wanted = call.Records<HomeSealDTO>("home_seals");
        // The sum is finite only if both coordinates are: a NaN or an infinity in either one
        // carries over, and opposite infinities give NaN. One test thus covers both.
        Refusal.Unless(
            wanted.Count == places.Count
                && wanted.All(seal =>
                    float.IsFinite(seal.XPos + seal.YPos)
                    && (seal.SealCode.Length == 0 || call.Owns(ItemMaster.ITEM_KIND.Seal, seal.SealCode))
                ),
            "このシールは飾れません。"
        );
        // The client's order doesn't matter, since places are matched by index. With equal counts,
        // a repeated index leaves some other place without a match: for places 0, 1, 2 and wanted
        // 0, 1, 1, place 2 finds nothing and the call is refused. Places already moved by then go
        // back with the rest of the call.
        foreach (var place in places)
        {
            var seal = wanted.Find(seal => seal.Index == place.Index) ?? throw Refusal.BadRequest();
            (place.XPos, place.YPos) = (seal.XPos, seal.YPos);
            // Keep the player's own choice for when the game no longer places the seals.
            if (!call.Bool("is_random_seal"))
                place.SealCode = seal.SealCode;
        }

        return Answer(call);
    }

    /// <summary>
    /// Both update calls end here, so both must carry is_random_seal; the flag is stored before the
    /// answer is put together, which then shows the new value.
    /// </summary>
    static Envelope Answer(Call call)
    {
        call.State.Get<HomeSection>().Setting.IsRandomSeal = call.Bool("is_random_seal");
        return call.AnswerWhole("u.home_setting u.home_seals");
    }

    /// <summary>
    /// The order of the first steps matters: deliveries and missions may change what the player
    /// has, so the counts and popups are taken only afterwards.
    /// </summary>
    object Enter(Call call)
    {
        Subscriptions.Deliver(call);
        call.CountMissions();
        // Others see the card as last saved, and the player may have grown since the login.
        ProfileApi.Profile(call);
        var prizes = call.TellPrizes();
        // Counted after the deliveries, missions and prizes above, so that whatever those add is
        // already in the numbers shown on the screen.
        var (badges, presents) = (Missions.Badges(call), PresentsApi.Waiting(call));
        var host = call.Visit.Host;
        // On a player's own machine, nobody would read the feedback.
        var takesLetters = !options.IsOnOnePC(call.Visit.Request);
        // Filtered once for banners and popups alike. Boards that open the feedback page drop out
        // when nobody would read it; because the list is settled here, the SortOrder of the
        // banners runs from 0 without gaps.
        var boards = Billboards
            .On(call.World, call.Moment)
            .Where(board => takesLetters || board.Leads != TransitionEnum.TYPE.WebviewWithToken)
            .ToList();
        // Prizes come before the greetings in the popups. A player who hasn't finished the
        // tutorial is taken to have joined at this moment, so nothing that has already begun is
        // announced to them.
        return new EnterHomeDTO
        {
            HomeBanners =
            [
                .. boards.Select(
                    (board, order) =>
                        new HomeBannerDTO
                        {
                            AssetURL = host + board.Path,
                            Action = board.Leads,
                            ActionAddress =
                                board.Leads == TransitionEnum.TYPE.WebviewWithToken ? host + SupportPages.OpinionPath : board.To,
                            Position = board.Place,
                            SortOrder = order,
                        }
                ),
            ],
            HomePopups =
            [
                .. prizes,
                .. Greetings(boards, host, news.At(call.Moment), call.State.Get<PlayerSection>().FinishedTutorialAt ?? call.Moment),
            ],
            HomeMiniIcons = [.. MiniIcons.On(call.World, call.Moment)],
            PresentBoxReceivableCount = presents.Count,
            MissionRewardReceivableCount = badges.Missions,
            CollectionRewardReceivableCount = badges.Collection,
            IsPurchasedAppPay = call.State.Peek<PaymentsSection>().WebOrders.Count > 0,
            IsPanelMissionReceivable = badges.IsPanelReady,
            NewCmsIds = news.IDsAt(call.Moment),
            Subscriptions = [.. Subscriptions.All(call)],
            WebviewToken = tickets.Issue(call.State.ID, Tickets.Use.Pages),
            UserData = new UserDataDTO
            {
                // Null leaves the list out. An empty one would say that the player has none.
                IconFrames = null!,
                BattlePasses = call.OpenPasses(),
                BattlePassTop = new BattlePassTopDTO
                {
                    MissionRewardReceivableCount = BattlePasses.ReadyMissions(call, MissionEnum.CATEGORY_KIND.BattlePass),
                },
            },
        };
    }

    /// <summary>The newest gacha, the newest fair and the latest news appear once, and again if they return in another week.</summary>
    /// <param name="joined">When the player finished the tutorial. Whatever began before is no news.</param>
    static IEnumerable<HomePopupDTO> Greetings(
        List<Billboards.Billboard> boards,
        string host,
        IReadOnlyList<News.Article> news,
        DateTimeOffset joined
    )
    {
        // The name joins the code and the beginning, so the same gacha with another beginning has
        // another name and can be shown again. Changing how names are made would show old popups
        // once more.
        if (Newest(TransitionEnum.TYPE.Gacha) is { } draw)
            yield return Once(draw.Code + draw.Begin, HomePopupDTO.PopupKindEnum.TransitionPopup, popup =>
                (popup.CommandValueCodes, popup.TransitionType) = ([host + draw.Path, "見にいく", draw.To], draw.Leads)
            );
        if (Newest(TransitionEnum.TYPE.Event) is { } fair)
            yield return Once(fair.Code + fair.Begin, HomePopupDTO.PopupKindEnum.HomeInformation, popup =>
                popup.CommandValueCodes = [host + fair.Path]
            );
        // Only the first article is tested, which relies on the list having the newest first. The
        // popup then lists the articles all together, older ones included.
        if (news.Count > 0 && IsNew(news[0].Begin))
            yield return Once("notice" + news[0].Begin, HomePopupDTO.PopupKindEnum.Notification, popup =>
                popup.CommandValueNumbers = [.. news.Select(article => article.ID)]
            );

        // Takes the latest beginning among the boards of one kind that are new to the player, or
        // null if there is none, in which case the popup is left out.
        Billboards.Billboard? Newest(TransitionEnum.TYPE kind) =>
            boards.Where(board => board.Leads == kind && IsNew(board.Begin)).MaxBy(board => board.Begin, StringComparer.Ordinal);

        // Times are compared as text, character by character. This holds only while both are
        // written in the same layout with the largest unit first. A beginning equal to the joining
        // time doesn't count as new.
        bool IsNew(string begin) => string.CompareOrdinal(begin, joined.Text()) > 0;

        static HomePopupDTO Once(string name, HomePopupDTO.PopupKindEnum kind, Action<HomePopupDTO> fill)
        {
            var popup = new HomePopupDTO
            {
                Name = name,
                PopupKind = kind,
                Repeat = HomePopupDTO.RepeatEnum.OneShot,
            };
            fill(popup);
            return popup;
        }
    }
}
