/*
 * Builds the scene of a cutscene and attaches the animator that moves it. The names "Ground",
 * "Party" and "Words" are the paths used by the clips in JourneyDirectionGraph, so both places
 * must agree. The presenter calls SetBackgroundImage and CreateSDs before it triggers Start; from
 * then on, changes of state reach OnState, which picks the party's motion and the sound.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;
using Direction = Tarvo.Data.Enum.JourneyEnum.DIRECTION_ENUM;

namespace Tarvo.View;

/// <summary>The journey's land over the whole screen, with the guide at the left and the party next to it.</summary>
public sealed class JourneyDirectionView : BaseView
{
    /// <summary>The distance between two units.</summary>
    public const float Step = 340;

    const string _mascotSDName = DefineValue.JOURNEY_GUIDE_SD_NAME;

    readonly Image _background = new() { Color = Palette.Night };
    readonly JourneyPartyView _party;
    readonly JourneyPartyView _mascot = new(0, 1.7f);

    /// <param name="result">Replaces the caption when the party comes home; otherwise null.</param>
    public JourneyDirectionView(Direction direction, SceneObject? result)
    {
        Place.Stretch();
        Animator = new(JourneyDirectionGraph.Of(direction));
        // The party leaves to the right and comes back from there, so it faces left except at the
        // start.
        _party = new(Step, 2.1f, facesLeft: direction != Direction.StartJourney);
        _mascot.Place.At(-720, -230);
        // The result's bars need space below the party's feet.
        var ground = new CanvasGroup { BlocksHits = false }
            .Named("Ground")
            .Placed(p => p.At(0, result is null ? -110 : 0));
        var words = result
            ?? Ui.Letters(direction == Direction.StartJourney ? "いってらっしゃい！" : "引き返しました", 130, 5, Palette.Gold)
                .Placed(static p => p.At(0, 320));
        // The root and the words both start at alpha 0, so nothing shows before the graph's clips
        // fade them in.
        this.With(new CanvasGroup { Alpha = 0 })
            .With(Animator)
            .Put(
                _background.Placed(static p => p.Stretch()),
                ground.Put(_mascot, _party.Named("Party")),
                new CanvasGroup { Alpha = 0 }
                    .Named("Words")
                    .Placed(static p => p.Stretch())
                    .Put(words)
            );
        // Lets through only a change of state name, so that a motion or sound is not started again
        // by later updates of the same state.
        Animator.StateUpdated.DistinctUntilChangedBy(static state => state.Name).Subscribe(state => OnState(state, direction));
    }

    public Animator Animator { get; }

    public async Task SetBackgroundImage(string assetName)
    {
        // With an empty name or a failed load the night colour stays. White replaces it only
        // together with a picture, so that the picture is not tinted.
        if (assetName.Length > 0 && await LoadTextureAsset(assetName) is { } picture)
            (_background.Sprite, _background.Color) = (picture, SKColors.White);
    }

    public Task CreateSDs(IReadOnlyList<UnitDTO> journeyUnits) =>
        Task.WhenAll(_party.CreateSDs(journeyUnits.Select(static unit => unit.UnitMaster.SDName)), _mascot.CreateSDs([_mascotSDName]));

    void OnState(AnimatorMoment state, Direction direction)
    {
        // "Loading" has no tags and leaves the motion alone. A second tag, such as
        // WaitButtonClick, is meant for the presenter.
        if (state.Tags is [var motion, ..])
            _party.PlayMotion(motion);
        if (state.Is(JourneyDirectionGraph.Arrived))
            this.PlaySound(direction == Direction.SuspendJourney ? "coo" : "reward").Forget();
    }
}
