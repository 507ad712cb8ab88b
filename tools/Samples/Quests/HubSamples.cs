/*
 * Registers samples of the quest hub, the story choice and an event choice made from the first
 * four fairs. Hub is a component that puts its view on a layer in the constructor and fills the
 * buttons in OnStarted, with the pick-up count given at registration.
 */
using Tarvo.Art;
using Tarvo.Server.Content;
using Tarvo.View.QuestList;
using KIND = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;

namespace Tarvo.Shared;

/// <summary>The choice of a story, and featured buttons with long names.</summary>
sealed class HubSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("hub-story-select", static () => Ui.Layer("Desk", Ui.Desk(), new MainQuestSelectDialogView()));
        Samples.Add("hub", static () => new Hub(2));
        Samples.Add("hub-one", static () => new Hub(1));
        Samples.AddDialog(
            "hub-ended-events",
            ObjectTemplate.Of<Presenter.QuestList.EventSelectDialogPresenter>(),
            new EventSelectDialogData
            {
                EventMasters = [.. Fairs.All.Take(4).Select(static fair => new EventMaster { Code = fair.Code, AssetName = fair.Code })],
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
            // Initialize comes before the buttons are created, and CheckButtonCount after the last
            // one, when the count is final.
            _view.PickUps.Initialize(isBeforeEvent: true);
            string[] names = ["ひよこ騎士団勝ちぬき道場特別編", "夜市"];
            // Zip stops at the shorter side: a count of 1 gives one button with the long name, 2
            // gives both.
            foreach (var (name, row) in names.Take(_pickUps).Zip(WholeWorld.World.Rows<QuestPickUpMaster>()))
                _view.PickUps.CreateButton<PickUp>()!.View.Initialize(row.AssetName, name, "あと 23時間");
            _view.PickUps.CheckButtonCount();
            var challenge = WholeWorld.World.Rows<QuestMaster>().First(static quest => quest.IsDamageRanking);
            _view.DamageRanking.CreateButton(challenge.QuestButtonName, "とても長い名前の相手に、もう一発だけ");
        }
    }

    sealed class PickUp : Component
    {
        /// <summary>
        /// The View initializer runs before this constructor body, so View.Object already exists
        /// here.
        /// </summary>
        public PickUp() => View.Object.Add(this);

        public PickUpContentView View { get; } = new(KIND.Event);
    }
}
