using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Model;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Data.Shared;
using Tarvo.Kit;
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

/// <summary>The screens and dialogs of quests, for a player who is some way into the second chapter.</summary>
sealed class QuestSamples : ISampleSource
{
    const int Chapter = 2;

    /// <summary>Won last; one more quest is open.</summary>
    const int Last = 7;

    static string Group => Chapters.GroupCode(Chapter);

    public void AddSamples()
    {
        Samples.Add("quest-map", static () => new Sample());
        Samples.Add("quest-chapters", static () => new Sample { Screen = ObjectTemplate.Of<Presenter.MainQuestList.ScenePresenter>() });
        Samples.Add("quest-works", static () => new Sample { Screen = ObjectTemplate.Of<Presenter.ElementQuestList.ScenePresenter>() });
        Samples.Add("quest-work-tabs", static () => Ui.Layer("Desk", Ui.Desk(), new Tabs()));
        Samples.Add("quest-skip-total", static () => Ui.Layer("Desk", Ui.Desk(), new Total()));
        Add("quest-detail", static () => Detail(Last));
        Add("quest-detail-new", static () => Detail(Last + 1));
        Add("quest-boss", static () => Detail(5, isBoss: true));
        Add<QuestGroupDialogModel>("quest-group", static model => model.SetQuestGroupCode(Group));
        Add<EnemyDetailDialogModel>("quest-enemy", static model => model.SetData([.. WholeWorld.World.Rows<EnemyUnitMaster>().Take(4)], 3));
        Add<ScentBoxRewardDialogModel>("quest-star-boxes", static model => model.SetQuestGroupCode(Group, 120, 8));
        Add<EventEffectDialogModel>("event-effects", static model => model.SetEventCodes([Fairs.NightMarket]));
        Add<SkipResultDialogModel>("quest-skip-result", static model =>
            model.Initialize(new BattleFinishDTO { ResponseData = new() { RewardDTO = new() { QuestResults = [Run(3), Run(12)] } } })
        );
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
        Samples.Add("quest-recovery", static () =>
            new Sample { Opens = static dialogs => dialogs.Show(new(), SharedDialogs.RecoveryItemSelect) }
        );
        Samples.Add("quest-rewards", static () =>
            new Sample
            {
                Opens = static dialogs =>
                    dialogs.Show(new RewardItemDialogData { QuestCode = Code(1) }, ObjectTemplate.Of<RewardItemDialogPresenter>()),
            }
        );
    }

    static string Code(int number) => Chapters.QuestCode(Chapter, number);

    static void StopInTheChapter(PlayerState player)
    {
        var quests = player.Get<QuestsSection>().Quests;
        quests.RemoveAll(quest => quest.ID > quests.First(static last => last.QuestCode == Code(Last)).ID);
        foreach (var quest in quests)
            quest.CompleteMissionCodes = [.. quest.CompleteMissionCodes.Take(1 + (int)quest.ID % 3)];
        player.Open(Code(Last + 1));
    }

    static void Add(string name, Func<DialogModel> fill, double moment = Samples.UsualMoment) =>
        Samples.Add(name, moment, () => new Sample { Opens = dialogs => dialogs.Show(fill()) });

    static void Add<T>(string name, Action<T> fill, double moment = Samples.UsualMoment)
        where T : DialogModel =>
        Add(
            name,
            () =>
            {
                fill(Get<T>());
                return Get<T>();
            },
            moment
        );

    static QuestDetailDialogModel Detail(int number, bool isBoss = false)
    {
        var model = Get<QuestDetailDialogModel>();
        var quest = Get<QuestMasterModel>().GetQuestMaster(Code(number))!;
        Lengthen(quest);
        model.SetQuest(Get<QuestModel>().Quests.First(record => record.QuestCode == quest.Code));
        model.SetQuestMaster(quest, isBoss);
        return model;
    }

    static QuestResultDTO Run(int drops) => new() { Drops = [.. Drops(drops)] };

    static IReadOnlyList<RewardItem2DTO> Drops(int count) =>
        [
            .. WholeWorld
                .World.Rows<ItemMaster>()
                .Skip(4)
                .Take(count)
                .Select(static (item, i) => new RewardItem2DTO(new RewardItemPartDTO { Quantity = (i + 1) * 1250, ItemMaster = item })),
        ];

    sealed class Sample : Component
    {
        DialogManager _dialogManager = null!;

        /// <summary>None for the map.</summary>
        public ObjectTemplate? Screen { get; init; }
        public Func<DialogManager, Task>? Opens { get; init; }

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

        protected override void OnCreated()
        {
            Place.Stretch();
            Enter(StopInTheChapter);
            SamplePlayer
                .Get<Model.MainQuest.SceneModel>()
                .SetMaster(SamplePlayer.Get<QuestMasterModel>().GetQuestGroupMaster(Group), isEventMap: false, openQuestGroup: false);
            if (Screen is not null)
                this.Put(Ui.Backdrop(Art.Land.Meadow));
            (Screen ?? ObjectTemplate.Of<Presenter.MainQuest.ScenePresenter>()).Copy(this);
            ShareHeaderPresenter.Template.Copy(this);
            Show().Forget();
        }

        async Task Show()
        {
            await Wait.Frames(3, Gone);
            if (Opens is not null)
                await Opens(_dialogManager);
        }
    }

    sealed class Tabs : Component
    {
        protected override void OnCreated()
        {
            var (row, group) = (Ui.Row().Fit(), new ToggleGroup());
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
            row.PlayInAnimation().Forget();
        }
    }
}
