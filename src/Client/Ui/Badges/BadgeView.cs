using System.Globalization;
using System.Numerics;
using Tarvo.Art;
using Tarvo.Data.Enum;

namespace Tarvo.View;

/// <summary>The view of a badge. It shows one mark at a time, and none at first.</summary>
public sealed class BadgeView : BaseView
{
    /// <summary>A picture that the badge can show by its name.</summary>
    /// <param name="AnchoredPositionOffset">How far the badge is shifted for this picture.</param>
    /// <param name="ViewRef">The badge on which <see cref="Use"/> shows it.</param>
    public sealed record SpriteSet(string Name, Sprite Sprite, Vector2 AnchoredPositionOffset = default, BadgeView? ViewRef = null)
    {
        public void Use() => ViewRef?.UseImage(Name);
    }

    readonly Badge _exclamationObject = Ui.Badge("!");
    readonly Badge _newObject = Ui.Badge("NEW");
    readonly Badge _textObject = Ui.Badge();
    readonly Image _imageObject = new() { TakesHits = false };
    readonly Label _timerText = new("", Type.Small with { Size = 24 }) { Markup = true };
    readonly SceneObject _journeyTimerObject;
    readonly SceneObject _journeyCompleteObject;
    SceneObject? _currentObject;
    Place? _parentRectTransform;
    Vector2? _initialParentStartPos;
    Vector2 _offset;
    CancellationTokenSource? _loading;

    DateTime _startTime;
    int _requireTime;
    JourneyEnum.STATUS _journeyStatus;
    bool _startJourneyTimer;
    float _elapsedTime;

    public BadgeView()
    {
        var timer = new Sticker("badge-timer", static (c, r) => c.Sticker(Shape.Round(r, 21), Ink.Fill(Palette.Paper), 4, 2), 16);
        _timerText.Place.Stretch(10, 0, 10, 0);
        _journeyTimerObject = new SceneObject("Timer").Put(timer.Sized(150, 42).Put(_timerText));
        _journeyCompleteObject = new SceneObject("Complete").Put(Ui.Badge("完了"));
        this.Put(_exclamationObject, _newObject, _textObject, _imageObject, _journeyTimerObject, _journeyCompleteObject).Sized(0, 42);
        Place.Pivot = new(1, .5f);
        // Align the right ends of all marks, however long they are.
        foreach (var mark in Object.Children)
            mark.Place.Pin(1, .5f);
        foreach (var journey in (SceneObject[])[_journeyTimerObject, _journeyCompleteObject])
        {
            journey.Place.Sized(0, 0);
            journey.Children[0].Place.Pin(1, .5f);
        }
        HideAll();
    }

    /// <summary>The pictures that the badge can show by name.</summary>
    public IReadOnlyList<SpriteSet> SpriteSets { get; init; } = BadgePictures.All;

    /// <summary>Seconds between two refreshes of a countdown.</summary>
    public float TimerUpdateInterval { get; set; } = 1;

    /// <summary>A countdown turns red below this many seconds.</summary>
    public float ColorChangeTimeThreshold { get; set; } = -1;

    /// <summary>The badge's parent, which is moved for some pictures. It contains nothing but the badge.</summary>
    public Place? ParentRectTransform => _parentRectTransform ??= Object.Parent?.Place;

    public Vector2? InitialParentStartPos => _initialParentStartPos ??= ParentRectTransform?.AnchoredPosition;

    protected override void OnCreated() => _ = InitialParentStartPos;

    public void HideAll()
    {
        // Anything that is still being loaded belongs to an earlier call.
        _loading?.Cancel();
        _currentObject?.Destroy();
        _currentObject = null;
        _startJourneyTimer = false;
        Move(default);
        foreach (var child in Object.Children)
            child.Active = false;
    }

    public void UseExclamation() => Use(_exclamationObject);

    public void UseNew() => Use(_newObject);

    void Use(SceneObject mark)
    {
        HideAll();
        mark.Active = true;
    }

    /// <param name="textFormat">With "{0}" for the text; empty for the text alone.</param>
    public void UseText(string text, string textFormat = "")
    {
        HideAll();
        if (text.Length > 0)
            _textObject.Text = textFormat.Length > 0 ? string.Format(CultureInfo.CurrentCulture, textFormat, text) : text;
    }

    /// <returns>False if the badge has no picture with this name. It then stays as it was.</returns>
    public bool UseImage(string imageName)
    {
        if (SpriteSets.FirstOrDefault(set => set.Name == imageName) is not { } found)
            return false;
        UseImage(found.Sprite);
        Move(found.AnchoredPositionOffset);
        return true;
    }

    void Move(Vector2 offset)
    {
        if (offset == _offset)
            return;
        _offset = offset;
        if (ParentRectTransform is { } parent)
            parent.AnchoredPosition = InitialParentStartPos!.Value + offset;
    }

    public void UseImage(Sprite sprite)
    {
        _imageObject.Sprite = sprite;
        _imageObject.SetNativeSize();
        Use(_imageObject);
    }

    /// <summary>Shows a downloaded template once it has loaded. The current mark stays until then.</summary>
    public async Task UsePrefab(string assetName)
    {
        var token = Tasks.Renew(ref _loading, Gone).Token;
        var template = await LoadPrefabAsset(assetName, token);
        if (template is null || token.IsCancellationRequested)
            return;
        HideAll();
        _currentObject = vInstantiate(template, Object);
    }

    /// <param name="requireTime">Minutes from the start to the end.</param>
    public void UseJourneyTimer(JourneyEnum.STATUS status, int requireTime, DateTime startTime)
    {
        _imageObject.Object.Active = false;
        (_journeyStatus, _requireTime, _startTime) = (status, requireTime, startTime);
        if (status != JourneyEnum.STATUS.Complete)
            WriteCountdown();
        _startJourneyTimer = status != JourneyEnum.STATUS.Complete;
        ShowJourney(status == JourneyEnum.STATUS.Complete);
    }

    public void UpdateJourneyTimer()
    {
        if (WriteCountdown() > TimeSpan.Zero)
            return;
        _startJourneyTimer = false;
        ShowJourney(isComplete: true);
    }

    void ShowJourney(bool isComplete) => (_journeyCompleteObject.Active, _journeyTimerObject.Active) = (isComplete, !isComplete);

    TimeSpan WriteCountdown()
    {
        var left = TimeSpan.FromMinutes(_requireTime) - (ServerTime.Now - _startTime);
        var shown = left > TimeSpan.Zero ? left : TimeSpan.Zero;
        var text = $"{(int)shown.TotalHours:00}:{shown.Minutes:00}:{shown.Seconds:00}";
        _timerText.Text = left.TotalSeconds < ColorChangeTimeThreshold ? $"<color=red>{text}</color>" : text;
        return left;
    }

    protected override void OnFrame()
    {
        if (!_startJourneyTimer || _journeyStatus != JourneyEnum.STATUS.OnJourney)
            return;
        _elapsedTime += Time.UnscaledDelta;
        if (_elapsedTime < TimerUpdateInterval)
            return;
        _elapsedTime %= TimerUpdateInterval;
        UpdateJourneyTimer();
    }
}
