/*
 * Lays out a seal row as one touchable card: a place for the icon, the name with the level, and
 * the description below. The presenter fills the texts through the setters and asks for the icon
 * with CreateSealIcon.
 */
using Tarvo.Art;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

public sealed class PauseSealListItemView : BaseView
{
    public const float Width = 800;
    public const float Height = 124;

    static readonly ObjectTemplate _sealIconPrefab = new("Seal", static () => new SealPresenter(108));

    readonly SceneObject _sealParent = new("SealPlace");
    readonly Label _sealNameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _levelText = Ui.Text(Type.Small, align: TextAlign.MiddleRight);
    readonly Label _sealDescriptionText = Ui.Text(Type.Description with { Size = 22, LineSpacing = 6, Color = Palette.Quiet });
    readonly Card _disabledCover = new() { Color = Palette.Night.Fade(.5f) };
    readonly CustomButton _button;

    public PauseSealListItemView()
    {
        var words = Ui.Column(Ui.Row(_sealNameText.Grow(), _levelText).High(40).FillAcross(), _sealDescriptionText.High(62).FillAcross());
        // The icon place matches the 108 of the seal template. The words end at 136 + 636 = 772,
        // inside the width of 800.
        var card = Ui.Card(
            _sealParent.Spot(12, 8, 108, 108),
            words.Gap(2).Spot(136, 10, Width - 164, 104),
            _disabledCover.Placed(static p => p.Stretch()).Hidden()
        );
        _button = Ui.Touchable(card);
        card.With(this);
    }

    public Observable<Unit> OnClickAsObservable => _button.Clicked;

    /// <summary>
    /// Each call adds another icon to the same place, so it is meant to be called once for a row.
    /// </summary>
    public SealPresenter CreateSealIcon() => _sealIconPrefab.Copy<SealPresenter>(_sealParent);

    public void SetSealName(string name) => _sealNameText.Text = name;

    public void SetSealDescription(string description) => _sealDescriptionText.Text = description;

    public void SetLevel(int level) => _levelText.Text = $"Lv{level}";

    /// <summary>
    /// Switches only the half-transparent cover, which starts hidden; the button itself isn't
    /// changed.
    /// </summary>
    public void SetEnabled(bool isEnabled) => _disabledCover.Object.Active = !isEnabled;
}
