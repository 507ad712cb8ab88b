using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;

namespace Tarvo.Shared;

sealed class LoginBonusSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("login-bonus", static () => new Sample());
        var reward = new LoginBonusRewardItemDialogData();
        reward.SetItemData(Example.ItemMaster(3), 1_200_000);
        Samples.AddDialog("login-bonus-reward", ObjectTemplate.Of<LoginBonusRewardItemDialogPresenter>(), reward);
    }

    sealed class Sample : Component
    {
        [Inject]
        readonly LoginBonusModel _loginBonusModel;

        [Inject]
        readonly LoginBonusMasterModel _loginBonusMasterModel;

        [Inject]
        readonly ItemMasterModel _itemMasterModel;

        protected override void OnCreated()
        {
            Place.Stretch();
            const string code = "login_bonus_0001";
            var days = Enumerable.Range(1, 7).ToArray();
            _itemMasterModel.MastersSetup<ItemMaster>([.. days.Select(static day => Example.ItemMaster(day))]);
            _loginBonusMasterModel.MastersSetup<LoginBonusMaster>([
                new()
                {
                    Code = code,
                    AssetName = code,
                    NaviName = "ハルノ",
                    NaviComment = "来てくれてありがとう！ 今日も 灯りが ついています。",
                    EndAtText = "2031/05/28 23:59:59",
                },
            ]);
            _loginBonusMasterModel.MastersSetup<LoginBonusScheduleMaster>([
                .. days.Select(day => new LoginBonusScheduleMaster
                {
                    Code = $"{day}",
                    LoginBonusCode = code,
                    Day = day,
                }),
            ]);
            _loginBonusMasterModel.MastersSetup<LoginBonusRewardItemMaster>([
                .. days.Select(static day => new LoginBonusRewardItemMaster
                {
                    LoginBonusScheduleCode = $"{day}",
                    ItemCode = $"item_{day:D4}",
                    ItemAmount = day == 3 ? 1_200_000 : 20 * day,
                }),
            ]);
            _loginBonusModel.Take([new LoginBonusDTO { LoginBonusCode = code, PreviousReceiveDay = 3 }]);
            ObjectTemplate.Of<LoginBonusUIPresenter>().Copy(Object);
        }
    }
}
