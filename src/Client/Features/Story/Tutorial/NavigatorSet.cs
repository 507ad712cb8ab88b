using System.Numerics;
using Mirel.Engine;
using Tarvo.Model;
using Tarvo.Presenter;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.View;

/// <summary>A slot for one figure of a talk. Its position is between the feet.</summary>
public sealed class NavigatorSet : Component
{
    const float StandsAt = 700;
    const float WaitsAt = 1240;
    const float MoveSeconds = .4f;
    const float FadeSeconds = .25f;
    const float MascotScale = 2;
    const float PersonScale = 2.4f;

    readonly TutorialSDView _view = new();
    readonly CanvasGroup _group = new() { BlocksHits = false };
    readonly SceneObject _navigatorParent = new("Navigator") { Active = false };
    Position _side;

    public NavigatorSet() => _view.With(this).With(_group).With(new TutorialSDPresenter(Model, _view)).Put(_navigatorParent);

    public TutorialSDModel Model { get; } = new();

    public bool IsShown
    {
        get => _navigatorParent.Active;
        set => _navigatorParent.Active = value;
    }

    /// <summary>Puts another figure into the slot, or none.</summary>
    public void SetFigure(ObjectTemplate? template, string name)
    {
        _navigatorParent.DestroyChildren();
        IsShown = true;
        var figure = template?.Copy(_navigatorParent);
        figure?.Name = name;
        Model.SetSD(figure);
        IsShown = false;
    }

    /// <summary>The mascot is smaller than people, and turns to the middle of the screen.</summary>
    public void SetSize(bool isMascot, Position side) =>
        _navigatorParent.Place.LocalScale = isMascot
            ? new(side == Position.RIGHT ? -MascotScale : MascotScale, MascotScale, 1)
            : new Vector3(PersonScale);

    public void Enter(Sequence sequence, Position side)
    {
        (_side, _group.Alpha, IsShown) = (side, 0, true);
        Place.At(Toward(WaitsAt), Place.AnchoredPosition.Y);
        Move(sequence, "move", StandsAt, 1);
    }

    public void Exit(Sequence sequence) => Move(sequence, "move", WaitsAt, 0);

    public void React() => Model.SetMotion("select", loop: false, endAction: true);

    void Move(Sequence sequence, string motion, float distance, float alpha)
    {
        Model.SetMotion(motion, loop: false, endAction: true);
        sequence.Insert(0, this.SlideX(Toward(distance), MoveSeconds)).Insert(0, _group.FadeTo(alpha, FadeSeconds));
    }

    float Toward(float distance) => _side == Position.RIGHT ? distance : -distance;
}
