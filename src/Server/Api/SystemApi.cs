/*
 * Answers the calls that lead a client into the game, and later ones that change the account. A
 * device without a player logs in as nobody and gets a token from Welcome; the "players" call then
 * finds a state by that token, ties it to the device's uuid and names it. Known players and newly
 * created ones both pass through Enter, which settles a battle left behind before it begins the
 * new day, and then hands out a new token. LoginAnswer builds the same answer for newcomers and
 * players.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Chat;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.Pages;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The way in: access point, login, and everything about a player's account.</summary>
sealed class SystemApi(
    PlayerStore players,
    Tickets tickets,
    Almanac almanac,
    MasterShelf shelf,
    AssetLibrary library,
    News news,
    BattlesApi battles,
    GameServerOptions options
) : IApi
{
    /// <summary>The first call of every client. It is always answered, and never encrypted.</summary>
    public const string AccessPointPath = "systems/access_points";

    /// <summary>
    /// The names are separated by spaces, so each piece before a plus sign has to end with one.
    /// Without it, "u.quests" and "u.missions" would run together into one unknown name.
    /// </summary>
    const string LoginParts =
        "u.player u.gem u.collection_book u.profile u.emblem_point u.home_setting u.home_seals u.home_backgrounds u.items u.quests "
        + "u.missions u.quest_group_achievements u.quest_stage_rewards u.icon_frames u.profile_backgrounds u.logos u.titles "
        + "u.deck_presets u.party_presets u.battle_passes u.battle_pass_courses u.quest_revised_statuses u.towers";

    public void Map(ApiRoutes routes)
    {
        routes.UserRecord("player", Player);
        // The finder returns null for every visit, so AccessPoint has to do without a player's
        // state.
        routes.Entry("GET", AccessPointPath, _ => null, AccessPoint);
        routes.Entry("POST", "users/login", FindOrWelcome, Login);
        // A token for which the store creates no state is refused here, so CreatePlayer can rely
        // on call.State.
        routes.Entry("POST", "players", visit => players.Create(visit.Token) ?? throw Refusal.UnknownClient(), CreatePlayer);
        routes.Post("players/finish_tutorial", FinishTutorial);
        routes.Post("users/sns_linkage", LinkService);
        // Each ticket is issued for one use: this one for Pages, the one in LoginAnswer for Owner.
        // JoinAccount accepts only one for Account.
        routes.Get("players/jwt_token", call => new JwtTokenDTO { Token = tickets.Issue(call.State.ID, Tickets.Use.Pages) });
        // The player is found by the ticket, not by the visit's token, because the new device
        // isn't tied to the account yet. The finder only reads the ticket; JoinAccount takes it.
        routes.Entry(
            "POST",
            "users/federation",
            visit =>
                players.Find(tickets.Read(visit.Parameters.Text("federation_token"), Tickets.Use.Account))
                ?? throw new Refusal("ページの期限が切れました。\nもう一度「データ連携」を開いてください。"),
            JoinAccount
        );
    }

    /// <summary>
    /// Serves both as the "player" record and as the answer of FinishTutorial. Stamina and its next
    /// recovery are worked out for the moment of the call, so they change without any write to the
    /// section.
    /// </summary>
    static object Player(Call call)
    {
        var player = call.State.Get<PlayerSection>();
        return new
        {
            id = call.State.ID,
            level = player.Level,
            name = player.Name,
            display_id = DisplayIDs.Of(call.State.ID),
            exp = player.Exp,
            stamina = player.StaminaAt(call.Moment),
            last_main_quest_code = player.LastMainQuestCode,
            next_stamina_recovery_at = player.NextRecoveryAt(call.Moment).Text(),
            daily_paid_stamina_count = ShopsApi.PaidStaminaToday(call),
            finished_tutorial_at = player.FinishedTutorialAt?.Text() ?? "",
        };
    }

    object AccessPoint(Call call)
    {
        // All host fields repeat the host of this visit, so clients look for the API, assets and
        // pages in one place.
        var host = call.Visit.Host;
        var masters = shelf.Of(call.World);
        return new
        {
            access_point = new
            {
                status = (int)StatusFor(call),
                api_host = host,
                asset_host = host,
                cms_host = host,
                apl_id = "local",
                domain_environment = "local",
                gametitle_asset_name = TitlePictures.At(call.Moment),
                quillon_hosts = new
                {
                    quillon_frontend_host = host,
                    quillon_frontend_callback_host = host,
                    quillon_cdn_host = host,
                    quillon_contact_host = host,
                },
                release_version = new
                {
                    version = Almanac.VersionAt(call.Moment),
                    master = masters.Version,
                    asset = library.Version,
                    terms_of_service = 1,
                    master_hash = masters.Hash,
                    asset_hash = library.Hash,
                    master_split_count = masters.Count,
                    is_force_update = false,
                },
            },
            new_cms_ids = news.IDsAt(call.Moment),
        };
    }

    /// <summary>
    /// The order decides: a client that is too old is told so even during maintenance. Without a
    /// maintenance setting the comparison with true fails, and the status is available.
    /// </summary>
    AccessPointDTO.PointStatus StatusFor(Call call) =>
        options.IsTooOld(call.Text("version")) ? AccessPointDTO.PointStatus.expired
        : options.Maintenance?.IsOn(call.Moment) == true ? AccessPointDTO.PointStatus.maintenance
        : AccessPointDTO.PointStatus.available;

    /// <summary>
    /// Has three results: the state of a known device, a refusal if its save can't be used, or
    /// Nobody for a device that the store doesn't know.
    /// </summary>
    PlayerState FindOrWelcome(Visit visit)
    {
        var uuid = visit.Parameters.Text("uuid");
        // A Guid counts with any number of spaces around it, and a newcomer's is kept in memory.
        if (uuid.Length != 36 || !Guid.TryParse(uuid, out _))
            throw Refusal.BadRequest();
        if (players.ByDevice(uuid) is { } player)
            return player;
        // This has to come before Nobody. Otherwise a device whose save can't be read would be
        // welcomed as a newcomer. The two texts differ because a damaged file calls for deleting
        // the data, a locked one for checking access and restarting.
        if (players.LostOf(uuid) is { } lost)
            throw new Refusal(
                lost.IsDamaged
                    ? $"セーブデータ（{lost.FileName}）が壊れていて、読みこめません。\nはじめから遊ぶには、メニューの\n「プレイヤーデータの削除」を選んでください。"
                    : $"セーブデータ（{lost.FileName}）を開けません。\nファイルのアクセス権を確かめてから、\nゲームを起動し直してください。"
            );
        return PlayerState.Nobody();
    }

    object Login(Call call)
    {
        // Checked ahead of Enter, so the attempt that reports the restoration begins no day and
        // hands out no token.
        if (call.HasPlayer && call.State.File.IsRestored)
        {
            // Refusals are the only answers whose words clients show. The next attempt succeeds.
            call.State.File.ForgetRestoration();
            throw new Refusal(
                "セーブデータが壊れていたため、\nひとつ前の状態に戻しました。\nもう一度はじめると、続きから遊べます。",
                "お知らせ"
            );
        }

        if (call.HasPlayer)
            return Enter(call);
        // The token is the newcomer's only link to the uuid: CreatePlayer gets the uuid back from
        // it through NewcomerOf.
        call.NewToken = players.Welcome(call.Text("uuid"));
        return LoginAnswer(call);
    }

    object CreatePlayer(Call call)
    {
        // The same request may come twice, but creates only one player.
        var player = call.State.Get<PlayerSection>();
        // The name marks a finished creation. It is empty before this block and never after it,
        // because an empty entry becomes the default name. A repeated request therefore goes
        // straight to Enter.
        if (player.Name.Length == 0)
        {
            // Comes first, so that an unknown token is refused before anything is written to the
            // sections.
            players.Tie(call.State, players.NewcomerOf(call.Visit.Token) ?? throw Refusal.UnknownClient());
            call.State.Get<AccountSection>().CreatedAt = call.Moment;

            var name = call.Words("player_name", 8);
            player.Name = name.Length == 0 ? "旅人" : name;
            // The same amount goes to clients as max_recover_stamina, so a newcomer starts at that
            // limit.
            player.Stamina = GameRules.NaturalStamina;
            player.StaminaSince = call.Moment;

            // With the date set here, a later FinishTutorial gives no prize and collects no login
            // bonuses.
            if (options.SkipsTutorial)
                player.FinishedTutorialAt = call.Moment;
            call.Begin();
        }

        return Enter(call);
    }

    object Enter(Call call)
    {
        // A battle left behind counts for the last day, so it is settled before BeginDay. It also
        // precedes the write to LastLoginAt, from which Visit.Dated tells which day was the last.
        if (battles.HasLeftBattle(call))
            call.OnLastDay(almanac, battles.SettleLeftBehind);
        var account = call.State.Get<AccountSection>();
        // The mission counts only if BeginDay reports a new day, not for every login.
        if (call.BeginDay(almanac))
            call.Happened(MissionEnum.KIND.LoginDay);
        // Visit.Dated compares this date with the present. After a last login on Monday, a call on
        // Tuesday is dated to the last second of Monday's game day; once this line has run, it
        // keeps its own moment.
        account.LastLoginAt = call.Moment;
        account.MasterVersion = shelf.Of(call.World).Version;
        call.State.Get<PlayerSection>().KeepRecovering(call.Moment);
        Journeys.KeepGoing(call);
        call.OpenBonds();
        // For a new player this is the second token, after the one from Welcome that came with the
        // "players" request.
        call.NewToken = players.Login(call.State);
        return LoginAnswer(call);
    }

    /// <summary>
    /// Also answers newcomers, who get an empty ms_token because there is no player to issue it
    /// for. The uuid comes from the request if it has one, as at login, and otherwise from the
    /// visit's token.
    /// </summary>
    object LoginAnswer(Call call)
    {
        call.AnswerWhole(LoginParts);
        var host = call.Visit.Host;
        return new
        {
            uuid = call.Has("uuid") ? call.Text("uuid") : players.NewcomerOf(call.Visit.Token) ?? "",
            client_id = PlayerStore.NewSecret(),
            ms_token = call.HasPlayer ? tickets.Issue(call.State.ID, Tickets.Use.Owner) : "",
            birthday = "",
            faye_channel = new
            {
                host = ChatEndpoints.Address(call.Visit.Request, 1),
                channel = 1,
                traffic = 1,
            },
            application_config = new
            {
                paid_stamina = GameRules.PaidStamina,
                paid_stamina_gem = GameRules.PaidStaminaGems,
                paid_stamina_limit_per_day = GameRules.PaidStaminaPerDay,
                date_time_string_to_reset_day = "04:00 AM",
                beginning_of_next_week = call.Moment.GameWeek().AddDays(7).Begin().Text(),
                support_unit_status_ratio = 0,
                max_recover_stamina = GameRules.NaturalStamina,
                recover_stamina_interval_seconds = (int)GameRules.StaminaInterval.TotalSeconds,
                recover_stamina_by_interval = GameRules.StaminaStep,
                max_stamina = GameRules.MaxStamina,
                add_stamina_by_level_up = GameRules.StaminaByLevelUp,
                limit_purchase_price_by_age = GameRules.PriceLimits.Select(limit => new { age = limit.Age, price = limit.Price }),
                max_skip_count = GameRules.MaxSkips,
                max_party_preset_count = GameRules.MaxPresets,
                max_seal_deck_preset_count = GameRules.MaxPresets,
                tower_release_required_quest_code = Chapters.OpensTowers,
                recollection_release_required_quest_code = "",
                ex_boss_stage_release_required_quest_code = GrudgeContent.OpenedBy(0),
                quest_buff_enable_category_codes = new[] { ChapterContent.CategoryCode },
                quest_buff_enable_quest_type = new[] { "main" },
                quest_buff_use_stamina = GameRules.QuestBuffCost,
                max_repick_count = GameRules.MaxRepicks,
                free_repick_count = GameRules.FreeRepicks,
                repick_gem_count = GameRules.RepickGems,
            },
            user_data = call.User,
        };
    }

    /// <summary>Adds a new device to the account whose owner got a ticket for it.</summary>
    object JoinAccount(Call call)
    {
        var uuid = call.Text("new_uuid");
        // The uuid is checked first: a malformed one ends the condition before Take, so the ticket
        // isn't used up.
        if (!Guid.TryParse(uuid, out _) || !tickets.Take(call.State, call.Text("federation_token"), Tickets.Use.Account))
            throw Refusal.BadRequest();
        // From now on ByDevice leads this uuid to the account, so the new device can use the
        // ordinary login.
        players.Tie(call.State, uuid);
        return new FederationDTO { UUID = uuid };
    }

    static object FinishTutorial(Call call)
    {
        // Only an unset date lets the block run. A repeated request gets the player's record, but
        // no second prize.
        if (call.State.Get<PlayerSection>() is { FinishedTutorialAt: null } player)
        {
            player.FinishedTutorialAt = call.Moment;
            call.GrantQuietly(LessonContent.Prize.ItemCode, LessonContent.Prize.Amount);

            // Send today's bonuses to the present box now. The game then has none to show, and leads straight home.
            LoginBonusesApi.Receive(call);
        }

        return Player(call);
    }

    /// <summary>
    /// Remembers or removes the link to an outside service, depending on the "linked" flag.
    /// Removing it clears the transfer code too.
    /// </summary>
    static object LinkService(Call call)
    {
        var account = call.State.Get<AccountSection>();
        var service = call.Text("sns_kind");
        // The name needs 1 to 40 characters. This is checked before the flag, so a request to
        // unlink has to carry a name as well.
        if (service.Length is 0 or > 40)
            throw Refusal.BadRequest();
        if (call.Bool("linked"))
        {
            account.LinkedTo = service;
            call.Happened(MissionEnum.KIND.AccountLink);
        }
        else
            (account.LinkedTo, account.TransferCode) = ("", "");
        return call.Answer();
    }
}
