using System.Numerics;
using Tarvo.Model;
using Tarvo.Presenter;
using static Tarvo.Data.Enum.Shared.TutorialEnum;
using static Tarvo.Model.TutorialSDModel;

namespace Tarvo.View;

/// <summary>A slot for one figure of a talk. Its position is between the feet.</summary>
public sealed class NavigatorSet : Component
{
    /// <summary>Distances from the middle of the screen, towards the side that the figure comes from.</summary>
    const float AppearanceStartPosition = 1240;
    const float AppearanceEndPosition = 700;

    /// <summary>Nearer to the middle on the right, since figures hold long items in that hand.</summary>
    const float AppearanceEndPositionRight = 676;
    const float SDMoveDuration = .4f;
    const float SDFadeTime = .25f;
    const float MascotSDSize = 2;
    const float DefaultSDSize = 2.4f;
    const string AppearanceMotionName = "move";
    const string ExitMotionName = "move";
    const string ReactionMotionName = "select";

    readonly TutorialSDView _view = new();
    readonly CanvasGroup _group = new() { BlocksHits = false };
    readonly SceneObject _navigatorParent = new("Navigator") { Active = false };

    /// <summary>-1 on the left, 1 on the right.</summary>
    int _side = -1;

    public NavigatorSet() => _view.With(this).With(_group).With(new TutorialSDPresenter(SDModel, _view)).Put(_navigatorParent);

    public TutorialSDModel SDModel { get; } = new();

    public bool IsShown
    {
        get => _navigatorParent.Active;
        set => _navigatorParent.Active = value;
    }

    /// <summary>Replaces the slot's figure. Null only removes it.</summary>
    public void SetFigure(ObjectTemplate? template, string name)
    {
        _navigatorParent.DestroyAllChildren();
        IsShown = true;
        var figure = template?.Copy(_navigatorParent);
        figure?.Name = name;
        SDModel.SetSD(figure);
        IsShown = false;
    }

    /// <summary>Places the figure off the screen, hidden. The mascot is smaller than people, and faces the middle of the screen.</summary>
    /// <returns>The animation of its entrance.</returns>
    public SDAnimationKind AppearanceNavigatorSetting(bool isMascot, Position side)
    {
        (_side, _group.Alpha, IsShown) = (side == Position.RIGHT ? 1 : -1, 0, true);
        _navigatorParent.Place.LocalScale = isMascot ? new(-_side * MascotSDSize, MascotSDSize, 1) : new Vector3(DefaultSDSize);
        Place.At(_side * AppearanceStartPosition, Place.AnchoredPosition.Y);
        return side == Position.RIGHT ? SDAnimationKind.SLIDE_IN_R : SDAnimationKind.SLIDE_IN_L;
    }

    public void Play(Sequence sequence, SDAnimationKind kind)
    {
        if (kind == SDAnimationKind.EXIT)
            Move(sequence, ExitMotionName, AppearanceStartPosition, 0);
        else if (SDAnimationKind.SLIDE_IN.HasFlag(kind))
            Move(sequence, AppearanceMotionName, _side > 0 ? AppearanceEndPositionRight : AppearanceEndPosition, 1);
        else
            SDModel.SetMotion(ReactionMotionName, loop: false, endAction: true);
    }

    void Move(Sequence sequence, string motion, float distance, float alpha)
    {
        SDModel.SetMotion(motion, loop: false, endAction: true);
        sequence.Insert(0, this.SlideX(_side * distance, SDMoveDuration)).Insert(0, _group.FadeTo(alpha, SDFadeTime));
    }
}
