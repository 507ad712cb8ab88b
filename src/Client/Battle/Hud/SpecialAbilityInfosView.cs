/*
 * Lays out three icon places on a plate and tells which one a pointer position means. Initialize
 * stores the number of abilities, which sets the plate's width, the visible icons and how
 * SelectSpecialAbility divides the row. Invisible points between the icons serve as the borders,
 * so hit areas follow the layout.
 */
using System.Numerics;

namespace Tarvo.View.Battle;

public sealed class SpecialAbilityInfosView : BaseView
{
    const float Step = SpecialAbilityIconView.Size + 14;

    readonly SceneObject[] _areaPoints = [new("Left"), new("Centre"), new("Right")];
    readonly Sticker _plate = new("battle plate", BattleArt.Plate);
    int _abilityCount;

    public SpecialAbilityInfosView()
    {
        Place.Sized(Step * 3, SpecialAbilityIconView.Size + 50);
        this.Put(_plate);
        for (var i = 0; i < 3; i++)
        {
            Icons[i].Place.Pin(.5f, 0).At((i - 1) * Step, 40);
            // Half a step puts the outer points midway between neighbouring icons: with a step of
            // 118, the icons lie at -118, 0 and 118, and the points at -59, 0 and 59.
            _areaPoints[i].Place.Pin(.5f, 0).At((i - 1) * Step / 2, 10);
            this.Put(Icons[i], _areaPoints[i]);
        }
        var hint = Ui.Text(Type.OnPicture with { Size = 20 }, "ここへ引っぱる");
        hint.Place.Pin(.5f, 0).At(0, 4).Sized(190, 30);
        this.Put(hint);
    }

    /// <summary>Left, centre and right.</summary>
    public SpecialAbilityIconView[] Icons { get; } = [new(), new(), new()];

    public void Initialize(int abilityCount)
    {
        _abilityCount = abilityCount;
        // Two abilities need the full width as well, because they take the outer places: 3 * 118 +
        // 16 = 370.
        _plate.Place.Pin(.5f, 0).Sized(abilityCount > 1 ? Step * 3 + 16 : 190, SpecialAbilityIconView.Size + 56);
        SetActiveSpecialIcons();
    }

    void SetActiveSpecialIcons()
    {
        var taken = SpecialAbilityPlaces.Taken(Icons, _abilityCount);
        foreach (var icon in Icons)
            icon.Object.Active = taken.Contains(icon);
    }

    /// <summary>Returns the place of the ability at the pointer, from 1 to 3; 0 for none.</summary>
    public int SelectSpecialAbility(Vector2 selectPos)
    {
        var (left, centre, right) = (_areaPoints[0].Place.Position, _areaPoints[1].Place.Position, _areaPoints[2].Place.Position);
        // Below the points, the pointer chooses nothing, whatever its X is.
        if (selectPos.Y < centre.Y)
            return 0;
        // The results are places, not indexes of abilities. Two abilities split the row at the
        // centre into 1 and 3, and a single one takes the whole width as 2. Past the outer icons,
        // the nearest one still counts.
        return _abilityCount switch
        {
            3 => selectPos.X < left.X ? 1
            : selectPos.X <= right.X ? 2
            : 3,
            2 => selectPos.X < centre.X ? 1 : 3,
            1 => 2,
            _ => 0,
        };
    }
}
