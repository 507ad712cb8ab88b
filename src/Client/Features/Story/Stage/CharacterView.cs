using System.Numerics;
using SkiaSharp;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.View.Scenario;

/// <summary>Shows up to five figures, highlights the speaker, and animates them.</summary>
public sealed class CharacterView : BaseView
{
    const string Mirrored = "R:";
    const float _perspectiveScaleDefault = 1;
    const float _perspectiveScaleNear = 1.35f;
    const float _perspectiveScaleFar = .75f;
    const float _shakeStrength = 28;
    const float _shakeVibratoPerSecond = 10;
    const float _slidePositionX = 1400;
    const float _slidePositionY = 1150;
    const float Middle = 20;
    static readonly SKColorF _speakerColor = new(1, 1, 1);
    static readonly SKColorF _nonSpeakerColor = new(.72f, .72f, .88f);
    static readonly Vector2 _emotIconOffset = new(200, 280);

    /// <summary>Keeps the emotion icons of near figures below the buttons.</summary>
    const float HighestIcon = 370;

    /// <summary>Positions by their names in stories, from left to right.</summary>
    static readonly Dictionary<string, Vector2> _characterPositionDictionary = new()
    {
        ["LeftEnd"] = new(-620, Middle),
        ["Left"] = new(-500, Middle),
        ["LeftCenter"] = new(-310, Middle),
        ["LeftInner"] = new(-210, Middle),
        ["Center"] = new(0, Middle),
        ["RightInner"] = new(210, Middle),
        ["RightCenter"] = new(310, Middle),
        ["Right"] = new(500, Middle),
        ["RightEnd"] = new(620, Middle),
    };

    static readonly SKColorF[] _fadeColors =
    [
        new(.5f, .5f, .5f),
        new(0, 0, 0),
        new(1, 1, 1),
        new(.5f, .5f, .5f),
        new(.5f, .5f, .5f),
        new(.5f, .5f, .5f),
        new(.5f, .5f, .5f),
    ];

    readonly CharacterBody[] _characterBodies =
    [
        .. new[] { "Left", "Right", "Center", "LeftEnd", "RightEnd" }.Select(static place => new CharacterBody
        {
            DefaultPosition = _characterPositionDictionary[place],
        }),
    ];
    readonly SceneObject _bodies = Ui.Layer("Bodies");

    /// <summary>Where figures wait, unseen, until they are ready.</summary>
    readonly SceneObject _wings = new("Wings") { Active = false };
    readonly SceneObject _emotIconTransform = Ui.Layer("Emotions");
    readonly SceneObject _battleEffectTransform = Ui.Layer("Effects");
    readonly CanvasGroup _canvasGroup = new() { BlocksHits = false };
    Tween? _characterShakeTween;

    public CharacterView()
    {
        Place.Stretch();
        foreach (var body in _characterBodies)
        {
            body.Slot.Place.AnchoredPosition = body.DefaultPosition;
            _bodies.Put(body.Slot);
        }
        this.With(_canvasGroup).Put(Lowered().Put(_wings, _bodies, _battleEffectTransform));
        OverMessage = Lowered().Put(_emotIconTransform).Object;
    }

    /// <summary>The figures' emotion icons, which belong in front of the text box.</summary>
    public SceneObject OverMessage { get; }

    /// <summary>Lowers the figures in a tall window, so that they stay close to the text below them.</summary>
    static CharacterPositionByScreenRatio Lowered() =>
        new CharacterPositionByScreenRatio(new(.75f, -740), new(1, -420), new(4f / 3, -180), new(16f / 9, 0)).Placed(static place =>
            place.Stretch()
        );

    CharacterBody? Body(int index) => _characterBodies.ElementAtOrDefault(index);

    public void SetVisible(bool isVisible) => _canvasGroup.Alpha = isVisible ? 1 : 0;

    /// <summary>An empty name leaves the figure where it is.</summary>
    public void SetCharacterPosition(int bodyIndex, string positionName)
    {
        if (Body(bodyIndex) is not { } body || positionName.Length == 0)
            return;
        body.ClearSlideTween();
        if (_characterPositionDictionary.TryGetValue(positionName, out var place))
            body.Slot.Place.AnchoredPosition = body.DefaultPosition = place;
        else
            Log.Error($"No figure can stand at '{positionName}'.");
    }

    /// <summary>Shows a figure; an empty name removes it. The same name again keeps the figure in its current state.</summary>
    public async Task SetCharacterSprite(int bodyIndex, string assetName)
    {
        var body = _characterBodies[bodyIndex];
        if (body.AssetName == assetName)
            return;
        body.AssetName = assetName;
        if (assetName.Length == 0)
        {
            body.Leave();
            return;
        }
        var template = await LoadPrefabAsset(assetName.Replace(Mirrored, "", StringComparison.Ordinal), Gone);
        if (body.AssetName != assetName || IsGone)
            return;
        if (template is null)
        {
            body.Leave();
            return;
        }
        var figure = vInstantiate(template, _wings);
        await body.Prepare(figure);
        if (body.AssetName != assetName || IsGone)
        {
            figure.Destroy();
            return;
        }
        body.Leave();
        figure.SetParent(body.Slot);
        body.Take(figure, assetName.StartsWith(Mirrored, StringComparison.Ordinal));
        body.Light = body.IsSpeaker || !Array.Exists(_characterBodies, static b => b.IsSpeaker) ? _speakerColor : _nonSpeakerColor;
    }

    /// <summary>Lights the speaker and puts it in front of the others. An index out of range changes nothing.</summary>
    public void SetSpeakerBody(int bodyIndex)
    {
        if (Body(bodyIndex) is not { IsSpeaker: false } speaker)
            return;
        foreach (var body in _characterBodies)
        {
            body.IsSpeaker = body == speaker;
            body.Light = body.IsSpeaker ? _speakerColor : _nonSpeakerColor;
            if (!body.IsSpeaker)
                body.Slot.Place.AnchoredPosition = body.DefaultPosition;
        }
        speaker.Slot.SetLast();
    }

    public void SetPerspective(int bodyIndex, StorySceneMaster.PerspectiveEnum perspective)
    {
        if (Body(bodyIndex) is { } body)
            body.Slot.Place.LocalScale = new Vector3(
                perspective switch
                {
                    StorySceneMaster.PerspectiveEnum.Far => _perspectiveScaleFar,
                    StorySceneMaster.PerspectiveEnum.Near => _perspectiveScaleNear,
                    _ => _perspectiveScaleDefault,
                }
            );
    }

    /// <summary>Shows the figures that came with this line, except those that fade in.</summary>
    public void ShowNewCharacters()
    {
        foreach (var body in _characterBodies)
            body.Appear();
    }

    public void HideEmotIcon() => _emotIconTransform.DestroyAllChildren();

    public void SetEmotIcon(int bodyIndex, CommandValueEnum commandValue)
    {
        if (Body(bodyIndex) is not { } body)
        {
            HideEmotIcon();
            return;
        }
        var icon = new EmoteIcon(commandValue.ToString());
        var side = commandValue is >= CommandValueEnum.AngryR and <= CommandValueEnum.PanicR ? -1 : 1;
        // Use the figure's final position: it may still be sliding in.
        var at = body.DefaultPosition + _emotIconOffset * new Vector2(side, 1) * body.Slot.Place.LocalScale.Y;
        icon.Place.AnchoredPosition = at with { Y = Math.Min(at.Y, HighestIcon) };
        _emotIconTransform.Put(icon);
    }

    /// <summary>Fades a figure in from a colour within a second, or hides it at once.</summary>
    public void Fade(int bodyIndex, CommandKeyEnum commandKey, CommandValueEnum commandValue)
    {
        if (Body(bodyIndex) is not { } body || (int)commandValue >= _fadeColors.Length)
            return;
        body.StartFade();
        body.ClearFadeTween();
        var color = _fadeColors[(int)commandValue];
        if (commandKey == CommandKeyEnum.FadeOut)
            body.Cover = color;
        else
            body.FadeTween = Tweens
                .To(() => body.Cover.Alpha, alpha => body.Cover = color.WithAlpha(alpha), 0, 1)
                .Ease(Ease.Linear)
                .With(this);
    }

    /// <summary>Left and Right are the direction of the movement; Top and Bottom are the edge where the figure enters or leaves.</summary>
    public void Slide(int bodyIndex, CommandKeyEnum commandKey, CommandValueEnum commandValue, float seconds)
    {
        if (Body(bodyIndex) is not { } body)
            return;
        var (here, comes) = (body.Slot.Place.AnchoredPosition, commandKey == CommandKeyEnum.SlideIn);
        var outside = commandValue switch
        {
            CommandValueEnum.Left => here with { X = comes ? _slidePositionX : -_slidePositionX },
            CommandValueEnum.Right => here with { X = comes ? -_slidePositionX : _slidePositionX },
            CommandValueEnum.Top => here with { Y = _slidePositionY },
            CommandValueEnum.Bottom => here with { Y = -_slidePositionY },
            _ => here,
        };
        var (start, end) = comes ? (outside, here) : (here, outside);
        body.ClearSlideTween();
        body.SlideTween = Tweens
            .To(() => body.Slot.Place.AnchoredPosition, at => body.Slot.Place.AnchoredPosition = at, end, seconds)
            .From(start)
            .With(this);
        // A figure that slid out stays off the screen when another one speaks.
        body.DefaultPosition = end;
    }

    public void SetFace(int bodyIndex, string motion) => Body(bodyIndex)?.SetFace(motion);

    public void Animation(int bodyIndex, string trigger, CommandValueEnum commandValue) =>
        Body(bodyIndex)?.Play($"{trigger}/{commandValue}");

    public async Task BattleEffect(int bodyIndex, (string Name, Vector3 Offset) battleEffectData)
    {
        if (Body(bodyIndex) is not { } body || await LoadPrefabAsset(battleEffectData.Name, Gone) is not { } template)
            return;
        var offset = new Vector2(battleEffectData.Offset.X, battleEffectData.Offset.Y);
        StoryEffects.Play(template, _battleEffectTransform, body.Slot.Place.AnchoredPosition + offset);
    }

    public void Shake(float seconds)
    {
        _characterShakeTween?.Kill();
        _characterShakeTween = StoryEffects.Shake(this, seconds, _shakeStrength, _shakeVibratoPerSecond);
    }
}
