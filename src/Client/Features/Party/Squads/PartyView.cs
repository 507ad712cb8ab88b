using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Presenter;

namespace Tarvo.View.PartyEdit;

/// <summary>A squad on its sheet of paper: who is in it, how strong it is, and what its leader brings.</summary>
public sealed class PartyView : BaseView
{
    public const float Width = 440;
    public const float Height = 632;
    const float Margin = 32;
    const float Gap = Width - Margin * 2 - UnitParentView.Width * 2;

    readonly Label _powerText = Ui.Text(Type.Small with { Size = 24 }, align: TextAlign.MiddleRight);
    readonly Label _leaderText = Ui.Text(Type.Note with { Size = 20, Wrap = true, LineSpacing = 6 });

    public PartyView(PartyEnum.PARTY_INDEX partyIndex)
    {
        var panel = Ui.Panel(
            null,
            Ui.Text(Type.Heading, partyIndex.GetValue<string>("LABEL") ?? "", TextAlign.MiddleLeft).Spot(36, 22, 200, 44),
            _powerText.Spot(224, 22, 180, 44),
            _leaderText.Spot(36, 528, Width - 72, 84)
        );
        panel.Place.Stretch();
        this.Put(panel).Sized(Width, Height);
        for (var i = 0; i < 4; i++)
        {
            var slot = new UnitParentPresenter((PartyEnum.POSITION_INDEX)i);
            slot.Object.Get<UnitParentView>()!
                .Spot(
                    Margin + i % 2 * (UnitParentView.Width + Gap),
                    80 + i / 2 * (UnitParentView.Height + Gap),
                    UnitParentView.Width,
                    UnitParentView.Height
                );
            this.Put(slot);
        }
    }

    public void SetPowerText(int totalPower) => _powerText.Text = $"戦力 {totalPower:N0}";

    public void SetLeaderText(PassiveAbilityMaster? master) =>
        _leaderText.Text = master?.Description ?? "リーダースキルが選択されていません";
}
