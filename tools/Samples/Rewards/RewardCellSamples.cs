/*
 * Registers one sample that shows a grid of reward cells above a card of status bonuses in a
 * single dialog. Cells sits on the grid and, once started, copies ten cell presenters into it,
 * each with a different mix of reward, kind and icon.
 */
using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.View.Shared;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Shared;

/// <summary>The parts of rewards that other features build into their own screens.</summary>
sealed class RewardCellSamples : ISampleSource
{
    public void AddSamples() => Samples.Add("reward-cells", static () => new DeskSample(static sample =>
            {
                var bonus = new DialogStatusBonusView();
                bonus.Initialize(
                    new QuestRevisedStatusDTO
                    {
                        Hp = 12_550,
                        Offense = 150,
                        CriticalDamageRatio = 10_025,
                        Bp = 35,
                    }
                );
                var cells = Ui.Grid(5, RewardItemBlinkView.Width, RewardItemBlinkView.Height, 16).With(new Cells());
                sample.Put(Ui.Dialog("報酬のセル", 976, cells.High(384), Ui.Card().Holding(bonus)));
            }));

    sealed class Cells : Component
    {
        protected override void OnStarted()
        {
            for (var number = 0; number < 10; number++)
            {
                // Even numbers show a plain item, odd ones an exchanged reward. The kind runs
                // through values 0 to 7 and then stays at 4 for the last two, while Index cycles
                // 0, 1, 2.
                var reward = number % 2 == 0 ? new(RewardSamples.Thing(number + 2)) : RewardSamples.Exchanged(number);
                (reward.Kind, reward.Index) = ((RewardItem2DTO.DropKind)(number < 8 ? number : 4), number % 3);
                // Cells 3 and 7 get a small second icon; the others get null.
                reward.SubIcon = number % 4 == 3 ? RewardSamples.Thing(5) : null;
                ObjectTemplate
                    .Of<RewardItemBlinkPresenter>()
                    .Copy(Object)
                    .Get<RewardItemBlinkPresenter>()!
                    .Initialize(reward, number == 6, Palette.Gold);
            }
        }
    }
}
