/*
 * Puts the given card at the left of a row, with the texts in a column that takes the remaining
 * width.
 */
namespace Tarvo.View.Battle;

/// <summary>A seal next to its name and description.</summary>
public sealed class SealInfoView : BaseView
{
    readonly Label _sealNameText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _sealDescriptionText = Ui.Text(Type.Note with { Wrap = true, LineSpacing = 6 }, align: TextAlign.MiddleLeft);

    public SealInfoView(SceneObject card) =>
        Ui.Row(card, Ui.Column(_sealNameText.FillAcross(), _sealDescriptionText.FillAcross()).Gap(0).Grow())
            .Gap(20)
            .FillAcross()
            .With(this);

    /// <summary>
    /// A seal without master data gets an empty name but still its description.
    /// </summary>
    public void Initialize(BattleSealDTO battleSealDTO) =>
        (_sealNameText.Text, _sealDescriptionText.Text) = (battleSealDTO.SealMaster?.Name ?? "", battleSealDTO.AbilityDescription);
}
