/*
 * Registers samples of quest screens and of the dialogs opened over the chapter map. Screen builds
 * the common sample: it points the scene model at the chapter, copies a presenter onto a layer,
 * trims the player's progress through Given and opens a dialog through Then. One Add overload
 * takes a function that shows a dialog, and the generic one turns a model-filling action into such
 * a function. Tabs and Total stand apart from that path and copy single parts of a screen.
 */
using Mirel.MVRP.Model;
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Players;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using static Tarvo.Kit.SamplePlayer;

namespace Tarvo.Shared;

/// <summary>The screens and dialogs of quests, for a player who is some way into the first chapter.</summary>
sealed class QuestSamples : ISampleSource
{
    /// <summary>
    /// Group and Code derive from this number, so changing it moves the map, the quests and the
    /// trimmed records together.
    /// </summary>
    const int Chapter = 1;

    /// <summary>The last quest that was won. One more is open.</summary>
    const int Last = 7;

    static string Group => Chapters.GroupCode(Chapter);

    public void AddSamples()
    {
        // With null there is nothing to open, so the map is shown alone.
        Add("quest-map", null);
        Samples.Add("quest-chapters", static () => Screen<Presenter.MainQuestList.ScenePresenter>());
        Samples.Add("quest-works", static () => Screen<Presenter.ElementQuestList.ScenePresenter>());
        Samples.Add("quest-work-tabs", static () => Ui.Layer("Desk", Ui.Desk(), new Tabs()));
        Samples.Add("quest-skip-total", static () => new DeskSample(static sample => sample.Put(new Total())));
        Add("quest-detail", static dialogs => dialogs.Show(Detail(Code(Last))));
        // Quest 8 is the one StopInTheChapter opens after trimming, so this shows the detail of a
        // quest not yet won, beside quest 7 above.
        Add("quest-detail-new", static dialogs => dialogs.Show(Detail(Code(Last + 1))));
        Add("quest-boss", static dialogs => dialogs.Show(Detail(Boss.Code, isBoss: true)));
        Add<QuestGroupDialogModel>("quest-group", static model => model.SetQuestGroupCode(Group));
        Add<EnemyDetailDialogModel>("quest-enemy", static model => model.SetData([.. WholeWorld.World.Rows<EnemyUnitMaster>().Take(4)], 3));
        Add<ScentBoxRewardDialogModel>("quest-star-boxes", static model => model.SetQuestGroupCode(Group, 10, 0));
        Add<EventEffectDialogModel>("event-effects", static model => model.SetEventCodes([Fairs.NightMarket]));
        Add<SkipResultDialogModel>("quest-skip-result", static model =>
            model.Initialize(new BattleFinishDTO { ResponseData = new() { RewardDTO = new() { QuestResults = [Run(3), Run(12)] } } })
        );
        // The dictionary is keyed by unit master, so the three units taken must have different
        // masters or ToDictionary throws. The drop count grows with the unit: an Id of 3 asks for
        // six items.
        Add<SkipResultDialogModel>(
            "quest-skip-journey",
            static model =>
                model.Initialize(
                    new JourneyCompleteDTO
                    {
                        RewardDic = Get<UnitModel>()
                            .Units.Take(3)
                            .ToDictionary(static unit => unit.UnitMaster, static unit => Drops(2 * (int)unit.Id)),
                    }
                ),
            moment: .8
        );
        Add<SkipAnimationDialogModel>(
            "quest-skip-play",
            static model => model.SetPresetMotionData(new() { AssetPath = Get<UnitModel>().Units[0].UnitMaster.SDName }),
            moment: .4
        );
        Add("quest-recovery", static dialogs => dialogs.Show(new(), SharedDialogs.RecoveryItemSelect));
        Add("quest-rewards", static dialogs =>
            dialogs.Show(new RewardItemDialogData { QuestCode = Code(1) }, ObjectTemplate.Of<RewardItemDialogPresenter>())
        );
    }

    /// <summary>
    /// Searched afresh on each read. The quest must be a boss and have a detail picture; First
    /// throws if the world has no such row.
    /// </summary>
    static QuestMaster Boss =>
        WholeWorld.World.Rows<QuestMaster>().First(static quest => quest.IsBoss && quest.EnemyDetailAssetName.Length > 0);

    static string Code(int number) => Chapters.QuestCode(Chapter, number);

    /// <summary>
    /// Rewinds the player to the point where quest 7 is won and quest 8 is open. It relies on the
    /// record keys being listed in quest order.
    /// </summary>
    static void StopInTheChapter(PlayerState player)
    {
        var records = player.Get<QuestsSection>().Records;
        // SkipWhile stops at the last won quest and Skip(1) keeps that one. ToList copies the keys
        // first, because the loop removes from the dictionary they come from. If that quest has no
        // record, nothing is removed.
        foreach (var later in records.Keys.SkipWhile(static code => code != Code(Last)).Skip(1).ToList())
            records.Remove(later);
        // Varies the completed missions: indexes 0, 1, 2 keep at most 2, 3 and 1 codes, then the
        // pattern repeats.
        foreach (var (index, quest) in records.Values.SelectMany(static times => times.Values).Index())
            quest.CompleteMissionCodes = [.. quest.CompleteMissionCodes.Take(1 + (index + 1) % 3)];
        // Opened after the loops, so the trimming above neither removes this quest nor cuts its
        // missions.
        player.Open(WholeWorld.World, Code(Last + 1));
    }

    static ScreenSample Screen<T>(Func<DialogManager, Task>? then = null)
        where T : Component, new() =>
        new(static parent =>
        {
            // The scene model gets its chapter before the presenter is copied in, so the presenter
            // finds the group already set.
            Get<Model.MainQuest.SceneModel>()
                .SetMaster(Get<QuestMasterModel>().GetQuestGroupMaster(Group), isEventMap: false, openQuestGroup: false);
            // A map moves behind everything else in its parent.
            var screen = Ui.Layer("Screen");
            parent.Put(Ui.Backdrop(Art.Land.Meadow), screen);
            ObjectTemplate.Of<T>().Copy(screen);
        })
        {
            Given = StopInTheChapter,
            Then = then,
        };

    /// <summary>The map, and what is opened over it.</summary>
    static void Add(string name, Func<DialogManager, Task>? then, double moment = Samples.UsualMoment) =>
        Samples.Add(name, moment, () => Screen<Presenter.MainQuest.ScenePresenter>(then));

    /// <summary>
    /// Opens wraps the fill action into the function that the other overload expects; the type
    /// argument at the call picks this overload.
    /// </summary>
    static void Add<T>(string name, Action<T> fill, double moment = Samples.UsualMoment)
        where T : DialogModel => Add(name, ScreenSample.Opens(fill), moment);

    /// <summary>
    /// Takes the dialog model, gives it the player's record and the master row, and returns it for
    /// the caller to show. The code must exist in the quest masters.
    /// </summary>
    static QuestDetailDialogModel Detail(string code, bool isBoss = false)
    {
        var model = Get<QuestDetailDialogModel>();
        var quest = Get<QuestMasterModel>().GetQuestMaster(code)!;
        Lengthen(quest);
        // A quest the player has no record of gives null here, which FirstOrDefault allows.
        model.SetQuest(Get<QuestModel>().Quests.FirstOrDefault(record => record.QuestCode == quest.Code));
        model.SetQuestMaster(quest, isBoss);
        return model;
    }

    static QuestResultDTO Run(int drops) => new() { Drops = [.. Drops(drops)] };

    /// <summary>
    /// Picks up to count different items that quests drop and that have an empty KindCode. Distinct
    /// comes before Take, so an item dropped by several quests doesn't use up the count. Quantities
    /// rise by position: 1250, 2500, 3750. A short drop table gives a shorter list.
    /// </summary>
    static IReadOnlyList<RewardItem2DTO> Drops(int count) =>
        [
            .. WholeWorld
                .World.Rows<QuestDropItemMaster>()
                .Select(static drop => Item(drop.ItemCode))
                .Where(static item => item.KindCode.Length == 0)
                .Distinct()
                .Take(count)
                .Select(static (item, i) => new RewardItem2DTO(new RewardItemPartDTO { Quantity = (i + 1) * 1250, ItemMaster = item })),
        ];

    sealed class Tabs : Component
    {
        protected override void OnCreated()
        {
            var (row, group) = (Ui.Row().Fit(), new ToggleGroup());
            // The row carries the toggle group, and each tab below is handed the same one; only
            // the first starts on.
            this.Put(row.With(group));
            foreach (var (index, title) in new[] { "しおり拾い", "のり練り", "とても長い名前のインク汲み" }.Index())
                ObjectTemplate
                    .Of<Presenter.ElementQuest.ElementTabItemPresenter>()
                    .Copy<Presenter.ElementQuest.ElementTabItemPresenter>(row.Object)
                    .Initialize(new() { Code = title, Title = title }, isOn: index == 0, group);
        }
    }

    sealed class Total : Component
    {
        protected override void OnCreated()
        {
            var row = ObjectTemplate.Of<SkipResultItemPresenter>().Copy<SkipResultItemPresenter>(Object);
            row.Initialize(Drops(5), 124_800);
            // The animation is started and not awaited, since OnCreated returns void; the row has
            // its drops and total before it plays.
            row.PlayInAnimation().Forget();
        }
    }
}
