using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.View;

namespace Tarvo.Shared;

sealed class PerkSamples : ISampleSource
{
    static readonly PerkLevelMaster[] _levels =
    [
        .. Enumerable.Range(1, 10).Select(static level => new PerkLevelMaster { Level = level, RequiredPoint = level * 1500 }),
    ];

    public void AddSamples() => Samples.Add("perk-exp", static () => Ui.Layer("Panels", Ui.Desk(), ExpPanels()));

    static HorizontalGroup ExpPanels() =>
        Ui.Row(ExpPanel(1, 2, 900), ExpPanel(2, 9, 12_000), ExpPanel(3, 10, 0), ExpPanel(0, 4, 3000), new PerkExpInfoView()).Gap(24).Fit();

    /// <param name="number">0 for a panel without a face.</param>
    static PerkExpInfoView ExpPanel(int number, int level, int points)
    {
        var panel = new PerkExpInfoView();
        panel.SetActiveContents(true);
        if (number > 0)
            panel.Initialize(Example.UnitMaster(number).FaceName);
        var before = new UnitDTO { PerkLevel = level, PerkPoint = points / 4 };
        panel.ExpBarView.Initialize(new UnitDTO { PerkLevel = level, PerkPoint = points }, 10, _levels, before);
        return panel;
    }
}
