/*
 * Draws an ability's picture, a shade for the wait that is left, and a text for the count until it
 * transforms. Initialize binds the ability, and UpdateAbilityIconInfo then reads its current
 * values again at each call.
 */
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>An ability's icon, under a shade that recedes as the ability gets ready.</summary>
public sealed class AbilityIconDetailView : BaseView
{
    public const float Size = 84;

    readonly Image _abilityIcon = new() { TakesHits = false };
    readonly Image _modal = new()
    {
        TakesHits = false,
        Color = Palette.Night.Fade(.7f),
        Kind = ImageKind.Filled,
        Fill = ImageFill.CounterClockwise,
    };
    readonly Label _countText = Ui.Text(Type.OnPicture with { Size = 20 });
    BattleActiveAbilityDTO? _abilityDTO;

    public AbilityIconDetailView()
    {
        _abilityIcon.Place.Stretch();
        _modal.Place.Stretch();
        var shade = new SceneObject("Shade").Put(_modal);
        shade.Add(new ClipBox { Radius = Size * .22f });
        shade.Place.Stretch(Size * .07f, Size * .07f, Size * .07f, Size * .07f);
        _countText.Place.Pin(.5f, 0).At(0, -6).Sized(Size + 12, 28);
        this.Put(_abilityIcon, shade, _countText).Sized(Size, Size);
    }

    /// <summary>
    /// Null until Initialize has bound an ability.
    /// </summary>
    public string? GetAbilityGroupCode() => _abilityDTO?.GroupCode;

    public void Initialize(BattleActiveAbilityDTO abilityDTO, bool isShowContText)
    {
        _abilityDTO = abilityDTO;
        _countText.Object.Active = isShowContText;
        SetImage(_abilityIcon, abilityDTO.IconName).Forget();
        UpdateAbilityIconInfo();
    }

    public void UpdateAbilityIconInfo()
    {
        // The clock may tick before an ability is bound; there is nothing to draw then.
        if (_abilityDTO is not { } ability)
            return;
        // The time left is in milliseconds and is brought to the cool time's unit: 5000 left of a
        // cool time of 20 fills .25 of the shade. Max keeps a cool time of 0 from dividing by
        // zero.
        _modal.FillAmount = ability.LeftMsec <= 0 ? 0 : ability.LeftMsec / 1000f / Math.Max(1, ability.CoolTime);
        _countText.Text = ability.IsTransformCountVisible ? ability.CountUntilTransform : "";
    }
}
