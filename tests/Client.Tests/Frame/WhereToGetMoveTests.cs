/*
 * Checks that tapping a place in an item's list opens the matching screen. The first test walks
 * through the item masters and follows one place for each pair of kind and screen, with ScreenOf
 * and MapOf predicting the arrival from the lookup data. The other two follow one item closely: an
 * event's coin to the event's map, and a material through a skipped quest back to the refreshed
 * list. Each lookup overwrites the shared ReverseLookupDataModel, so a place and its data have to
 * be used before the next item is initialized.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Data.Shared;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Frame;

/// <summary>The places that the real server names for its items lead where they say.</summary>
public sealed class WhereToGetMoveTests(ServerFixture server)
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_place_of_each_kind_can_be_reached(bool isVeteran)
    {
        // Only the veteran gets the stages opened by OpenTheLastBosses, and the final assertion
        // depends on that difference.
        using var game = isVeteran ? HomeGame.OfVeteran(server, OpenTheLastBosses) : new HomeGame(server);
        game.Tolerate("ReverseLookupMasterModel.Get"); // each table without the item says so
        var (dialog, data) = (game.Get<ReverseLookupDialogModel>(), game.Get<ReverseLookupDataModel>());
        foreach (var fair in server.World.Rows<EventMaster>())
            game.Get<EventOpenSaveModel>().AddEventCode(fair.Code); // otherwise its prologue comes first
        // Pairs rather than kinds, since a quest can lead to the party screen or to one of several
        // maps, and each of these is worth one trip.
        var visited = new HashSet<(PLACE_KIND Kind, SceneCodes Screen)>();
        foreach (var item in game.Get<Tarvo.Model.Master.ItemMasterModel>().ItemMasters)
        {
            // Seals are looked up through their own master, found by the item's KindCode. Other
            // items go in as a DTO.
            game.Wait(
                item.Kind == ItemMaster.ITEM_KIND.Seal
                    ? dialog.Initialize(game.Get<Tarvo.Model.Master.SealMasterModel>().GetSealMaster(item.KindCode), false)
                    : dialog.Initialize(new Data.DTO.ItemDTO(item), -1)
            );
            // The predicate also records: Add is reached only for active places and returns false
            // for a pair seen before. If an item lists a known quest pair and then a new shop
            // pair, the shop is chosen and the search stops, so later pairs of that item stay open
            // for other items.
            var place = data.ReverseLookupInfoViewDataList.FirstOrDefault(place =>
                place.IsActive && visited.Add((place.PlaceKind, ScreenOf(place, data)))
            );
            if (place is null)
                continue;
            var screen = ScreenOf(place, data);
            game.ShowPlaces();
            game.TapPlace(place);
            // A known quest first shows a button that leads on to the party screen. The other
            // places open their screen directly.
            if (screen == SceneCodes.PartyEdit)
                game.TapWhenFree("パーティへ");
            // A scenario may come before the expected screen and counts as arrival. While Scenes
            // is null, now is null and matches neither code.
            game.Until(
                () => game.Scenes?.CurrentSceneCode is var now && (now == screen || now == SceneCodes.Scenario),
                $"{screen} for {place.Name}"
            );
            game.Settle();
            game.Idle();
            // Each round starts from home, so the next arrival can't be mistaken for the screen
            // left over from this one.
            game.Scenes.LoadScene(SceneCodes.Home).Forget();
            game.Until(() => game.Scenes?.CurrentSceneCode == SceneCodes.Home, "home");
            game.Settle();
        }
        // The first set is the required minimum; further kinds among the visited ones are allowed.
        Assert.Superset(
            new HashSet<PLACE_KIND> { PLACE_KIND.QUEST, PLACE_KIND.STAR, PLACE_KIND.SHOP, PLACE_KIND.GACHA },
            visited.Select(visit => visit.Kind).ToHashSet()
        );
        // Works in both directions: the veteran must reach the boss screen, and the new player
        // must not.
        Assert.Equal(isVeteran, visited.Contains((PLACE_KIND.EXBossQuest, SceneCodes.EXBossQuest)));
    }

    /// <summary>A quest that the player has never opened is found on its event's screen.</summary>
    [Theory]
    [InlineData(Server.Content.Fairs.NightMarket)]
    [InlineData(Server.Content.Fairs.WaxFeast)]
    public void A_quest_of_a_running_event_can_be_reached(string eventCode)
    {
        using var game = HomeGame.OfVeteran(server);
        game.Tolerate("ReverseLookupMasterModel.Get");
        game.Get<EventOpenSaveModel>().AddEventCode(eventCode);
        game.Get<EventOpenSaveModel>().AddStoryCode("story_" + eventCode);
        var quests = game.Get<QuestModel>();
        // Keeps only quests cleared at least once, so that the event's quest counts as unopened
        // and its place leads to the map instead of the party screen.
        quests.SetQuestsAtLogin([.. quests.Quests.Where(quest => quest.TotalClearCount > 0)]);
        var (dialog, data) = (game.Get<ReverseLookupDialogModel>(), game.Get<ReverseLookupDataModel>());
        var coin = game.Get<Tarvo.Model.Master.ItemMasterModel>()
            .ItemMasters.First(item => item.Code == Server.Content.Fairs.CoinOf(eventCode));
        game.Wait(dialog.Initialize(new Data.DTO.ItemDTO(coin), -1));
        game.ShowPlaces();
        game.Save("lookup-" + eventCode);
        // The quest has to be first in the list, not just somewhere in it.
        var place = data.ReverseLookupInfoViewDataList[0];
        Assert.True(place is { PlaceKind: PLACE_KIND.QUEST, IsActive: true });
        game.Tap(place.Name);
        game.Until(() => game.Scenes?.CurrentSceneCode == SceneCodes.EventMap, "the event");
        game.Settle();
        game.Run(4);
        game.Save("lookup-arrival-" + eventCode);
        // Events share the EventMap scene, so the scene code alone would not show that the right
        // event opened.
        Assert.Equal(eventCode, game.Get<Tarvo.Model.EventMap.SceneModel>().EventMaster!.Code);
    }

    [Fact]
    public void After_a_skip_the_places_reopen_with_the_new_amount()
    {
        using var screen = new Units.UnitScreen(server);
        var game = screen.Game;
        var data = game.Get<ReverseLookupDataModel>();
        screen.TapMaterial();
        game.UntilSeen("入手できる場所");
        // Taken before the skip, because TargetItemDto is read again at the end and must then hold
        // more.
        var had = data.TargetItemDto!.Quantity;
        game.TapThrough(data.ReverseLookupInfoViewDataList.First(place => place is { PlaceKind: PLACE_KIND.QUEST, IsActive: true }).Name);
        game.Save("lookup-quest");
        game.TapThrough("スキップ");
        game.Tap("スキップする");
        game.UntilSeen("スキップ完了");
        game.SeeRewards(left: 2);
        game.Idle();
        // The list stays hidden until it has the new amount. Otherwise it would appear twice.
        Assert.False(CanvasGroup.InteractableAt(game.Dialogs.AllDisplayDialogs[0]));
        // Goes back until one dialog, the list, is left. The limit of three keeps a dialog that
        // won't close from looping forever.
        for (var press = 0; press < 3 && game.Dialogs.GetDisplayDialogCount() > 1; press++)
            screen.Back();
        game.Save("lookup-after-skip");
        Assert.True(game.IsFree(game.Labels().Last(label => label.Text == "閉じる").Object));
        // N0 puts group separators into the number, as the label does: 1234 is looked for as 1,234
        // in a culture that groups with commas.
        Assert.True(data.TargetItemDto!.Quantity > had && game.Sees($"{data.TargetItemDto.Quantity:N0}"));
    }

    /// <summary>
    /// Replaces the player's stage rewards with one for each stage that another stage releases. A
    /// stage whose ReleaseQuestStageCode is empty releases nothing and is left out.
    /// </summary>
    void OpenTheLastBosses(Server.State.PlayerState player) =>
        player.Get<Server.State.QuestsSection>().StageRewards = [
            .. server
                .World.Rows<QuestStageMaster>()
                .Where(stage => stage.ReleaseQuestStageCode.Length > 0)
                .Select(stage => new Data.DTO.QuestStageRewardDTO { QuestStageCode = stage.ReleaseQuestStageCode }),
        ];

    /// <summary>
    /// Predicts the screen behind a place. Stars go to the map of their quest's category; the
    /// remaining kinds are treated as quests, which go to the party screen if the player has a DTO
    /// for them and to the map otherwise. First throws if data belongs to another item than the
    /// place.
    /// </summary>
    static SceneCodes ScreenOf(ReverseLookupInfoViewData place, ReverseLookupDataModel data) =>
        place.PlaceKind switch
        {
            PLACE_KIND.SHOP => SceneCodes.Shop,
            PLACE_KIND.GACHA => SceneCodes.Gacha,
            PLACE_KIND.EXBossQuest => SceneCodes.EXBossQuest,
            PLACE_KIND.STAR => MapOf(
                data.QuestGroupAchievementInfoBinders.First(star => star.QuestMaster.Code == place.KindCode).QuestCategoryMaster
            ),
            _ => data.QuestInfoBinders.First(quest => quest.QuestMaster.Code == place.KindCode) is { DTO: null } unknown
                ? MapOf(unknown.QuestCategoryMaster)
                : SceneCodes.PartyEdit,
        };

    /// <summary>
    /// Categories without a map of their own fall through to the main quest screen.
    /// </summary>
    static SceneCodes MapOf(QuestCategoryMaster category) =>
        category.Category switch
        {
            QuestEnum.CATEGORY.Event => SceneCodes.EventMap,
            QuestEnum.CATEGORY.Element => SceneCodes.ElementQuestList,
            QuestEnum.CATEGORY.BossRevival => SceneCodes.EXBossQuest,
            _ => SceneCodes.MainQuest,
        };
}
