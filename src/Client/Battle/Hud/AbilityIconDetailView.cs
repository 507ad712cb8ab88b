using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;

namespace Tarvo.View.Battle;

/// <summary>An ability's sign under a shade that goes as it gets ready.</summary>
public sealed class AbilityIconDetailView : BaseView
{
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

    public AbilityIconDetailView(float size)
    {
        _abilityIcon.Place.Stretch();
        _modal.Place.Stretch();
        var shade = new SceneObject("Shade").Put(_modal);
        shade.Add(new ClipBox { Radius = size * .22f });
        shade.Place.Stretch(size * .07f, size * .07f, size * .07f, size * .07f);
        _countText.Place.Pin(.5f, 0).At(0, -6).Sized(size + 12, 28);
        this.Put(_abilityIcon, shade, _countText).Sized(size, size);
    }

    public void Initialize(BattleActiveAbilityDTO abilityDTO, bool showsCount)
    {
        _abilityDTO = abilityDTO;
        _countText.Object.Active = showsCount;
        SetImage(_abilityIcon, abilityDTO.IconName).Forget();
        UpdateAbilityIconInfo();
    }

    public void UpdateAbilityIconInfo()
    {
        if (_abilityDTO is not { } ability)
            return;
        _modal.FillAmount = ability.LeftMsec <= 0 ? 0 : ability.LeftMsec / 1000f / Math.Max(1, ability.CoolTime);
        _countText.Text = ability.IsTransformCountVisible ? ability.CountUntilTransform : "";
    }
}
