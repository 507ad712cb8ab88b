/*
 * Registers two samples that place a number-asking dialog on a desk layer. Registration passes
 * factories, so the views are built when a factory is called. Each builder calls Initialize first
 * and then the setters, which adjust a view that already has its item and limits.
 */
using Tarvo.Server.Content;
using Tarvo.View.Shared;

namespace Tarvo.Kit;

/// <summary>The dialogs that ask for a number.</summary>
sealed class AmountDialogSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("quest-skip-count", static () => Ui.Layer("Desk", Ui.Desk(), Skip()));
        Samples.Add("quest-recovery-count", static () => Ui.Layer("Desk", Ui.Desk(), Recovery()));
    }

    static SkipConfigDialogView Skip()
    {
        var view = new SkipConfigDialogView();
        view.Initialize("だれも帰ってこない灯台のとても長い夜", SamplePlayer.Item(Codes.Stamina), 120, 12_480, 99, 10);
        view.SetBattleNum(8);
        return view;
    }

    static RecoveryItemNumSelectDialogView Recovery()
    {
        var view = new RecoveryItemNumSelectDialogView();
        view.Initialize(SamplePlayer.Item(Codes.FreeGem), 50, 1_248_000, 10, 118, 120, isGem: true);
        view.SetPayStaminaNum(true, 10, 10);
        view.SetUseNum(10);
        return view;
    }
}
