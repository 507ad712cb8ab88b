using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Presenter;
using Tarvo.View;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Shared;

sealed class SealSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("seal-reinforce", static () => new Reinforce(3, 4, 1_284_300));
        Samples.Add("seal-reinforce-max", static () => new Reinforce(7, 5, 12));
        Samples.Add("seal-look-dialog", static () => new Look(isOwned: true));
        Samples.Add("seal-look-dialog-missing", static () => new Look(isOwned: false));
    }

    /// <param name="level">8 levels are possible.</param>
    sealed class Reinforce(int number, int limitBreaks, int quantity) : Component
    {
        const int MaxLevel = 8;

        protected override void OnCreated()
        {
            Place.Stretch();
            var seal = Example.Seal(number);
            (seal.Level, seal.LimitBreakCount) = (Math.Min(number * 2, MaxLevel), limitBreaks);
            var ability = new ActiveAbilityMaster
            {
                Description = "前に立つ仲間ふたりの 攻撃を 12%上げる。しるしが そろうと、さらに 8%上がり、3ターンのあいだ 続く。",
            };
            seal.SetMaster(
                seal.SealMaster,
                [new SealLevelStatusMaster { Code = "level", Level = seal.Level }],
                [
                    new SealLimitBreakStatusMaster
                    {
                        Code = "break",
                        LimitBreakCount = limitBreaks,
                        MaxLevel = MaxLevel,
                        Hp = 12_480,
                    },
                ],
                [new SealLevelRequiredItemMaster { SealLevelStatusCode = "level", ItemAmount = 128_400 }],
                [new SealLimitBreakRequiredItemMaster { SealLimitBreakStatusCode = "break", ItemAmount = 30 }],
                [ability],
                new Dictionary<string, TagMaster>()
            );
            var icon = new SealIconPresenter();
            var panel = Ui.Panel(null);
            this.Put(Ui.Desk(), panel.Spot(526, 82, 868, 916));
            var view = new ObjectTemplate("View", () => new SealReinforceView(icon).Object).Copy<SealReinforceView>(panel);
            view.Spot(32, 32, SealReinforceView.Width, SealReinforceView.Height);
            icon.Initialize(isShowDetailDialog: false);
            icon.SetData(seal, false, false, true);
            view.Initialize(seal, Example.Item(1, quantity), Example.Item(2, quantity));
        }
    }

    sealed class Look(bool isOwned) : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            this.Put(Ui.Desk(), Ui.Shade().Placed(p => p.Stretch()));
            var seal = Example.Seal(isOwned ? 6 : 7);
            ObjectTemplate
                .Of<SealLookDialogView>()
                .Copy<SealLookDialogView>(this)
                .Initialize(isOwned ? seal : null, seal.SealMaster, isOwned);
        }
    }
}
