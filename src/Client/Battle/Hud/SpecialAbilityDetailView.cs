/*
 * Lays out an ability's icon beside a column with its name and description, inside a card. The
 * constructor builds the row once, and Initialize fills the texts and passes the ability on to the
 * icon's own view.
 */
using Tarvo.Presenter.Battle;

namespace Tarvo.View.Battle;

/// <summary>A special ability with its name and description. The row grows with the text.</summary>
public sealed class SpecialAbilityDetailView : BaseView
{
    /// <summary>
    /// The presenter is created here for its view, which is taken from the object they share and
    /// then placed in the row.
    /// </summary>
    readonly AbilityIconDetailView _abilityIconDetailView = new AbilityIconDetailPresenter().Get<AbilityIconDetailView>()!;
    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _description = Ui.Text(Type.Note with { Wrap = true, LineSpacing = 6 }, align: TextAlign.MiddleLeft);

    public SpecialAbilityDetailView()
    {
        var words = Ui.Column(_nameText.FillAcross(), _description.FillAcross()).Gap(4);
        Ui.Card().Holding(Ui.Row(_abilityIconDetailView, words.Grow()).Gap(20)).With(this);
    }

    /// <summary>
    /// The icon's view holds the ability, so the code is asked from there and not stored twice.
    /// </summary>
    public string? GetAbilityGroupCode() => _abilityIconDetailView.GetAbilityGroupCode();

    public void Initialize(BattleActiveAbilityDTO abilityDTO)
    {
        (_nameText.Text, _description.Text) = (abilityDTO.Name, abilityDTO.Description);
        _abilityIconDetailView.Initialize(abilityDTO, isShowContText: false);
    }
}
