/*
 * Registers the login bonus screen for the first and the last bonus in the world's tables, and the
 * dialog for one reward. The screen sample loads the tables and fills the injected model before it
 * copies the presenter, which reads that model.
 */
using Tarvo.Model;
using Tarvo.Presenter;

namespace Tarvo.Shared;

sealed class LoginBonusSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("login-bonus", static () => new Sample(0));
        Samples.Add("login-bonus-event", static () => new Sample(^1));
        // Built once at registration, so each drawing of this dialog shares the same reward
        // object.
        var reward = new LoginBonusRewardItemDialogData();
        reward.SetItemData(Example.ItemMaster(3), 1_200_000);
        Samples.AddDialog("login-bonus-reward", ObjectTemplate.Of<LoginBonusRewardItemDialogPresenter>(), reward);
    }

    sealed class Sample(Index bonus) : Component
    {
        [Inject]
        readonly LoginBonusModel _loginBonusModel;

        protected override void OnCreated()
        {
            Place.Stretch();
            WholeWorld.World.SetTables();
            // An Index counts from either end: 0 picks the first row and ^1 the last, however many
            // there are.
            var code = WholeWorld.World.Rows<LoginBonusMaster>()[bonus].Code;
            _loginBonusModel.Take([new LoginBonusDTO { LoginBonusCode = code, PreviousReceiveDay = 3 }]);
            ObjectTemplate.Of<LoginBonusUIPresenter>().Copy(Object);
        }
    }
}
