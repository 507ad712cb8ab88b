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
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using static Tarvo.Shared.SampleChapter;

namespace Tarvo.Shared;

/// <summary>The screens and dialogs of <see cref="SampleChapter"/>.</summary>
sealed class QuestSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("quest-map", static () => new Sample());
        Samples.Add("quest-chapters", static () => new Sample { Screen = ObjectTemplate.Of<Presenter.MainQuestList.ScenePresenter>() });
        Samples.Add("quest-works", static () => new Sample { Screen = ObjectTemplate.Of<Presenter.ElementQuestList.ScenePresenter>() });
        Samples.Add("quest-work-tabs", static () => Ui.Layer("Desk", Ui.Desk(), new Tabs()));
        Samples.Add("quest-skip-total", static () => Ui.Layer("Desk", Ui.Desk(), new Total()));
        Add("quest-detail", static () => Detail(Last));
        Add("quest-detail-new", static () => Detail(Last + 1));
        Add("quest-boss", static () => Detail(6, isBoss: true));
        Add<QuestGroupDialogModel>("quest-group", static model => model.SetQuestGroupCode(Group));
        Add<EnemyDetailDialogModel>("quest-enemy", static model => model.SetData(Enemies, Enemies.Length - 1));
        Add<ScentBoxRewardDialogModel>("quest-star-boxes", static model => model.SetQuestGroupCode(Group, 120, 8));
        Add<EventEffectDialogModel>("event-effects", static model => model.SetEventCodes([Event]));
        Add<SkipResultDialogModel>("quest-skip-result", static model =>
            model.Initialize(new BattleFinishDTO { ResponseData = new() { RewardDTO = new() { QuestResults = [Run(3), Run(12)] } } })
        );
        Add<SkipResultDialogModel>(
            "quest-skip-journey",
            static model =>
                model.Initialize(
                    new JourneyCompleteDTO
                    {
                        RewardDic = Enumerable.Range(1, 3).ToDictionary(Example.UnitMaster, static number => Drops(2 * number)),
                    }
                ),
            moment: .8
        );
        Add<SkipAnimationDialogModel>(
            "quest-skip-play",
            static model => model.SetPresetMotionData(new() { AssetPath = Example.UnitMaster(1).SDName }),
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

    static T Get<T>()
        where T : class => Stage.Current.Shared.Get<T>();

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
        model.SetQuest(Record(number));
        model.SetQuestMaster(Get<QuestMasterModel>().GetQuestMaster(Code(number))!, isBoss);
        return model;
    }

    static QuestResultDTO Run(int drops) => new() { Drops = [.. Drops(drops)] };

    static IReadOnlyList<RewardItem2DTO> Drops(int count) =>
        [
            .. Enumerable
                .Range(1, count)
                .Select(static i => new RewardItem2DTO(new RewardItemPartDTO { Quantity = i * 1250, ItemMaster = Example.ItemMaster(i) })),
        ];

    sealed class Sample : Component
    {
        [Inject]
        readonly SampleChapter _chapter;

        DialogManager _dialogManager = null!;

        /// <summary>None for the map.</summary>
        public ObjectTemplate? Screen { get; init; }
        public Func<DialogManager, Task>? Opens { get; init; }

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

        protected override void OnCreated()
        {
            Place.Stretch();
            _chapter.Set();
            QuestSamples
                .Get<Model.MainQuest.SceneModel>()
                .SetMaster(QuestSamples.Get<QuestMasterModel>().GetQuestGroupMaster(Group), isEventMap: false, openQuestGroup: false);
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
