/*
 * Shows the guide's figure with a speech balloon and keeps the time between comments. OnFrame only
 * sends UpdateCommentCommand; the text comes back through SetComment, which starts the wait again.
 * A figure comes from a template or is loaded by name first, and both ways share _loading, so that
 * a newer figure can cancel an older load.
 */
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The guide in a corner of the screen, who comments from time to time. The object's position is between the feet.</summary>
public sealed class NavigatorView : BaseView
{
    /// <summary>Seconds between two comments.</summary>
    const float _nextUpdateTime = 8;
    const float Scale = 1.25f;

    readonly SceneObject _unitParent = new("Unit");
    readonly Balloon _comment = new("", 28, 0) { PointsLeft = true };
    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se };
    /// <summary>
    /// Belongs to the latest load by name; null before the first one.
    /// </summary>
    CancellationTokenSource? _loading;
    float _elapsedTime;

    public NavigatorView()
    {
        Place.Pivot = new(.5f, 0);
        Place.Size = new(180, 220);
        _unitParent.Place.AnchorMin = _unitParent.Place.AnchorMax = new(.5f, 0);
        _unitParent.Place.LocalScale = new(Scale, Scale, 1);
        _comment.Place.AnchorMin = _comment.Place.AnchorMax = new(.5f, 0);
        _comment.Place.AnchoredPosition = new(124, 116);
        Object.Add(new Image { Color = SKColors.Transparent });
        this.With(_audioSource).Put(_unitParent, _comment.Hidden());
    }

    /// <summary>Sent when it is time for another comment.</summary>
    public Signal UpdateCommentCommand { get; } = new();

    public void PlayTap() => _audioSource.PlayOneShot(SystemSounds.Data.GetSeData(Data.Container.SystemSEData.Kind.SELECT_CHARA));

    public void SetComment(string comment)
    {
        _comment.Text = comment;
        // An empty comment hides the balloon instead of leaving an empty one.
        _comment.Object.Active = comment.Length > 0;
        // A comment caused by a tap also gets the full eight seconds before the timer asks for the
        // next.
        _elapsedTime = 0;
    }

    public void CreateSD(ObjectTemplate sd)
    {
        // A load that is still running would otherwise replace this figure when it finishes.
        // Called from the loading overload, this cancels that overload's own source, which has
        // nothing left to do by then.
        _loading?.Cancel();
        _unitParent.DestroyAllChildren();
        var figure = vInstantiate(sd, _unitParent);
        var controller = figure.Add(new ChipController());
        controller.firstAnimName = SDMotionEnum.MOTION_NAME.QUEST_WAIT.GetValue<string>("MotionName")!;
        controller.Initialize();
    }

    public async Task CreateSD(string assetName)
    {
        var token = Tasks.Renew(ref _loading, Gone).Token;
        // The token is checked again after the wait, because a load can still deliver its result
        // after a newer request has cancelled it.
        if (await LoadPrefabAsset(assetName, token) is { } sd && !token.IsCancellationRequested)
            CreateSD(sd);
    }

    protected override void OnFrame()
    {
        _elapsedTime += Time.Delta;
        if (_elapsedTime < _nextUpdateTime)
            return;
        // Starts again even if nobody answers with a comment; otherwise the signal would be sent
        // in each following frame.
        _elapsedTime = 0;
        UpdateCommentCommand.Send();
    }
}
