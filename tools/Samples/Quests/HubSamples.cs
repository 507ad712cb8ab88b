using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Data.Shared;
using Tarvo.Kit;
using Tarvo.View.QuestList;
using KIND = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;

namespace Tarvo.Shared;

/// <summary>The choice of a story, and featured buttons with long names.</summary>
sealed class HubSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("hub-story-select", static () => new MainQuestSelectDialogView());
        Samples.Add("hub", static () => new Hub(2));
        Samples.Add("hub-one", static () => new Hub(1));
        Samples.AddDialog(
            "hub-ended-events",
            ObjectTemplate.Of<Presenter.QuestList.EventSelectDialogPresenter>(),
            new EventSelectDialogData
            {
                EventMasters =
                [
                    .. Enumerable
                        .Range(1, 4)
                        .Select(static number => new EventMaster { Code = $"E{number}", AssetName = $"event_{number:D4}" }),
                ],
            }
        );
    }

    sealed class Hub : Component
    {
        readonly MainButtonsView _view = new();

        readonly int _pickUps;

        public Hub(int pickUps)
        {
            _pickUps = pickUps;
            Ui.Layer("Hub", Ui.Backdrop(Land.Meadow, 7, .86f, .66f), _view).Add(this);
        }

        protected override void OnStarted()
        {
            _view.PickUps.Initialize(isBeforeEvent: true);
            foreach (var name in new[] { "ひよこ騎士団 勝ちぬき道場 とくべつ編", "夜市" }.Take(_pickUps))
                _view.PickUps.CreateButton<PickUp>()!.View.Initialize("quest_btn_pick_event_0001", name, "あと 23時間");
            _view.PickUps.CheckButtonCount();
            _view.DamageRanking.CreateButton("quest_btn_quest_damage_0001", "とても長い名前の相手に、もう一発だけ");
        }
    }

    sealed class PickUp : Component
    {
        public PickUp() => View.Object.Add(this);

        public PickUpContentView View { get; } = new(KIND.Event);
    }
}
