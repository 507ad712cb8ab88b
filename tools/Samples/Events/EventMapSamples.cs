/*
 * Registers event maps for the gallery, some with a menu or dialog opened on top, and one item
 * gacha. Add wraps an event in a ScreenSample: Given opens its first quest, Build prepares the
 * models and copies the map, and Then connects the map to the models and runs the sample's extra
 * step. Build works on the shared models and the server clock, so the dialogs opened later show
 * the state it left there.
 */
using Tarvo.Data.Shared;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.View.Shared;
using static Tarvo.Kit.SamplePlayer;
using MapPresenter = Tarvo.Presenter.EventMap.MapPresenter;

namespace Tarvo.Shared;

/// <summary>An event of each kind with its signs and large numbers, and the dialogs that its map opens.</summary>
sealed class EventMapSamples : ISampleSource
{
    public void AddSamples()
    {
        Add("event-map", Fairs.NightMarket);
        Add("event-map-chapters", Fairs.NightMarket, static (map, _) =>
            map.TransitionMenu!.Get<View.EventMap.EventMapTransitionView>()!.SlideOpen(true, isSeMute: true)
        );
        Add("event-map-adventure", Fairs.WaxFeast);
        Add("event-map-scenario", Fairs.RainyLibrary);
        Add("event-liberation", Fairs.WaxFeast, static (_, dialogs) =>
            dialogs.Show(Get<EventMapModels>().StageLiberationConfirmDialogModel)
        );
        // The dialog's model already holds the buff's code, set by SetProgress while the map was
        // built.
        Add("event-buff-list", Fairs.WaxFeast, static (_, dialogs) => dialogs.Show(Get<EventMapModels>().AdventureBuffListDialogModel));
        Samples.Add("item-gacha", static () => new ScreenSample(Lots));
    }

    static void Add(string name, string fair, Func<MapPresenter, DialogManager, Task>? then = null) => Samples.Add(name, () =>
        {
            // Assigned by the builder on the next line and read in Then, so the builder has to run
            // first.
            MapPresenter map = null!;
            return new ScreenSample(parent => map = Build(parent, fair))
            {
                Given = player => player.Open(WholeWorld.World, QuestsOf(fair).Take(1).Select(static quest => quest.Code)),
                Then = dialogs =>
                {
                    // The map gets its models before Initialize, and the optional step comes last,
                    // when menu and dialogs have an initialised map to work with.
                    map.SetModels(Get<EventMapModels>());
                    map.Initialize(Get<EventMapModels>().ShownGroup, null);
                    return then?.Invoke(map, dialogs) ?? Task.CompletedTask;
                },
            };
        });

    /// <summary>
    /// Finds an event's quests by its code inside their group code, case-sensitively. Given and
    /// Build both take the first match and so agree on the quest.
    /// </summary>
    static IEnumerable<QuestMaster> QuestsOf(string fair) =>
        WholeWorld.World.Rows<QuestMaster>().Where(quest => quest.QuestGroupCode.Contains(fair, StringComparison.Ordinal));

    static MapPresenter Build(SceneObject parent, string fair)
    {
        var models = Get<EventMapModels>();
        var section = WholeWorld.World.Rows<EventSectionMaster>().First(row => row.EventCode == fair);
        // Sets the clock two days before the end of the event's first section, ahead of the models
        // below. An end on the 28th gives the 26th at the same hour.
        ServerTime.Set(section.EndAtDateTime.AddDays(-2));
        SetProgress(fair);
        models.EventMapSceneModel.SetEventSceneData(models.EventMasterModel.GetEventMaster(fair), isRefresh: true);
        var first = models.QuestMasterModel.GetQuestGroupMaster(QuestsOf(fair).First().QuestGroupCode);
        models.MainQuestSceneModel.SetMaster(first, isEventMap: true, openQuestGroup: false);
        // Read only after SetMaster has chosen the group. It may be null, hence the fallback title
        // and the empty code further down.
        var group = models.ShownGroup;
        models.SharedSceneModel.ShowHeader(true, group?.Title ?? "イベント");
        var host = EventArtwork.HostOf(WholeWorld.World, fair);
        return new ObjectTemplate("Map", () => EventMapLayout.Make(fair, group?.Code ?? "", host)).Copy<MapPresenter>(parent);
    }

    /// <summary>
    /// Gives the player points and a buff under the codes that the event's own content rows name.
    /// The buff's code goes both to the status and to the list dialog, which keeps the two in step.
    /// </summary>
    static void SetProgress(string fair)
    {
        var models = Get<EventMapModels>();
        var rows = models.EventMasterModel.GetEventContentsMastersByEventCode(fair)!;
        var (points, buff) = (CodeOf(EventContentsMaster.KIND.ContentsPoint), CodeOf(EventContentsMaster.KIND.Buff));
        Get<ContentsPointModel>().SetContentsPoints([new() { ContentsPointCode = points, Value = 1248 }], reset: true);
        models.QuestRevisedStatusModel.SetAtLogin([
            new()
            {
                QuestRevisedStatusCode = buff,
                Hp = 12_450,
                CriticalDamageRatio = 12_450,
                Bp = 125,
            },
        ]);
        models.AdventureBuffListDialogModel.SetQuestRevisedCode(buff);

        // First throws if the event has no row of this kind, so an event used here needs both a
        // point row and a buff row.
        string CodeOf(EventContentsMaster.KIND kind) => rows.First(row => row.Kind == (int)kind).KindCode;
    }

    static void Lots(SceneObject parent)
    {
        var coins = Get<ItemModel>().GetItemByCode(Fairs.CoinOf(Fairs.NightMarket))!;
        var dialog = ObjectTemplate.Of<ItemGachaDialogView>().Copy<ItemGachaDialogView>(parent.Put(Ui.Desk()));
        // Looks for the lottery whose first button takes this coin as its ticket. A first button
        // without a ticket gives null and is passed over; no match at all throws.
        dialog.Initialize(
            WholeWorld.World.Get<GachaMaster>(Lotteries.All.First(lots => lots.Buttons[0].Ticket?.Item == coins.ItemCode).Code)
        );
        dialog.CreateGachaButtons([
            new ItemGachaButtonData(new() { AssetName = "gacha_button_1" }, coins, "12", 0, 1, false),
            new ItemGachaButtonData(new() { AssetName = "gacha_button_10" }, coins, "0", 1200, 1, true),
        ]);
    }
}
