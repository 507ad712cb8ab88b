using System.Numerics;
using Tarvo.Model.Battle;

namespace Tarvo.View.Battle;

/// <summary>
/// Brings the field closer to those who take part in a special ability: first to the heroes, then, as soon as the effects begin, to both
/// sides. All others are hidden meanwhile.
/// </summary>
public sealed class CloseUp : Component
{
    const float MostZoom = 1.6f;

    /// <summary>The room around the units, for effects and numbers.</summary>
    const float Margin = 150;

    /// <summary>The view needs about 5 / Stiffness seconds for each way.</summary>
    const float Stiffness = 14;

    static readonly Vector3 _wholeField = new(0, 0, 1);

    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    readonly SceneObject _heroes;
    readonly SceneObject _enemies;
    bool _isAiming;

    /// <summary>The field's position and zoom, and where they are going.</summary>
    Vector3 _view = _wholeField,
        _aim = _wholeField,
        _speed;

    public CloseUp(SceneObject heroes, SceneObject enemies)
    {
        (_heroes, _enemies) = (heroes, enemies);
        Place.Stretch();
    }

    public void Show(bool isOn)
    {
        _isAiming = isOn;
        if (!isOn)
            _aim = _wholeField;
    }

    protected override void OnFrame()
    {
        if (_isAiming)
            Aim();
        Follow();
    }

    /// <summary>Moves the view like a critically damped spring, so that it starts and ends softly.</summary>
    void Follow()
    {
        var (away, rest) = (_view - _aim, MathF.Exp(-Stiffness * Time.Delta));
        var pull = (_speed + Stiffness * away) * Time.Delta;
        (_view, _speed) = (_aim + (away + pull) * rest, (_speed - Stiffness * pull) * rest);
        if (Vector3.Distance(_view, _aim) < .001f)
            (_view, _speed) = (_aim, default);
        (Place.AnchoredPosition, Place.LocalScale) = (new Vector2(_view.X, _view.Y) * Place.Size, new(_view.Z, _view.Z, 1));
    }

    void Aim()
    {
        var isHit = _abilityAnimationModel.SpecialAbilityData.Ability is { StartAbilityEffect: true };
        // Those who are hit may fall and disappear, which mustn't move the view.
        _isAiming = !isHit;
        if (Shown(_heroes) is [_, ..] heroes)
            _aim = ViewOf(isHit ? [.. heroes, .. Shown(_enemies)] : heroes);
    }

    List<UnitView> Shown(SceneObject side) => side.GetAllInChildren<UnitView>().FindAll(static unit => unit.IsShown);

    Vector3 ViewOf(List<UnitView> units)
    {
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var unit in units)
        {
            var middle = Place.ToLocal(unit.Place.ToWorld(new(0, unit.Height / 2)));
            var reach = new Vector2(unit.Height / 2 + Margin);
            (min, max) = (Vector2.Min(min, middle - reach), Vector2.Max(max, middle + reach));
        }
        var room = Place.Size / (max - min);
        var zoom = Math.Clamp(Math.Min(room.X, room.Y), 1, MostZoom);
        // Keep the edges of the background outside the window.
        var most = new Vector2((zoom - 1) / 2);
        return new(Vector2.Clamp((min + max) * -zoom / 2 / Place.Size, -most, most), zoom);
    }
}
