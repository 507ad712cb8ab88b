/*
 * Draws an ability's icon on a dark ground, with a glow for selection and a text for what is
 * missing. CreateSpecialAbilityIcon sets the picture and makes the icon visible;
 * UpdateButtonStatus then turns a status and its number into a text and a tint. The view decides
 * nothing about availability itself: its presenter passes in the status and the selection.
 */
using SkiaSharp;
using Tarvo.Art;
using static Tarvo.Data.Enum.Battle.SpecialAbilityEnum;

namespace Tarvo.View.Battle;

public sealed class SpecialAbilityIconView : BaseView
{
    public const float Size = 104;

    /// <summary>
    /// {0} takes the number from the presenter. A text without it ignores the number, and a status
    /// that isn't listed gets an empty text.
    /// </summary>
    static readonly Dictionary<STATUS, string> _specialAbilityIconTexts = new()
    {
        [STATUS.CTDeficiency] = "CT\n{0}",
        [STATUS.BPDeficiency] = "BP\n{0}%",
        [STATUS.TermsFailure] = "効果不足",
        [STATUS.Available] = "",
    };

    static readonly SKColorF _enableIconColor = new(1, 1, 1);
    static readonly SKColorF _disableIconColor = new(.5f, .5f, .5f);

    readonly Image _specialAbilityIcon = new() { TakesHits = false };
    readonly Sticker _selectiveObject = new(
        "battle ability glow",
        static (c, r) => c.DrawPath(Shape.Round(r.Grow(10), 28), Ink.Fill(Palette.Gold)),
        14
    );
    readonly Label _detailText = Ui.Text(Type.OnPicture with { Size = 26, LineSpacing = 4, Color = Palette.Coral.Light(.35f) });

    public SpecialAbilityIconView()
    {
        var ground = new Sticker("battle ability", static (c, r) => c.Sticker(Shape.Round(r, 20), Ink.Fill(Palette.Night), 5, 4), 14);
        foreach (var part in (Component[])[_selectiveObject, ground, _specialAbilityIcon, _detailText])
            part.Place.Stretch();
        this.Put(_selectiveObject.Hidden(), ground, _specialAbilityIcon, _detailText).Sized(Size, Size);
    }

    public void CreateSpecialAbilityIcon(string assetPath)
    {
        // Loading isn't awaited, so the icon becomes active before its picture may have arrived.
        SetImage(_specialAbilityIcon, assetPath).Forget();
        // A glow from the previous ability must not carry over to the new one.
        SetActiveSelectiveObject(false);
        Object.Active = true;
    }

    public void SetActiveSelectiveObject(bool isActive) => _selectiveObject.Object.Active = isActive;

    /// <summary>
    /// For example, CTDeficiency with 12 gives "CT" over "12", and BPDeficiency with 25 gives "BP"
    /// over "25%".
    /// </summary>
    public void UpdateButtonStatus(STATUS currentStatus, int num) =>
        UpdateDisplayInfo(currentStatus == STATUS.Available, string.Format(GetDisableSpecialAbilityText(currentStatus), num));

    static string GetDisableSpecialAbilityText(STATUS status) => _specialAbilityIconTexts.GetValueOrDefault(status, "");

    /// <summary>
    /// Only an available ability has full colour and no text. A status such as None gets the
    /// half-dark icon with an empty label.
    /// </summary>
    void UpdateDisplayInfo(bool isAvailable, string detailsStr)
    {
        (_detailText.Text, _detailText.Object.Active) = (detailsStr, !isAvailable);
        _specialAbilityIcon.Color = isAvailable ? _enableIconColor : _disableIconColor;
    }
}
