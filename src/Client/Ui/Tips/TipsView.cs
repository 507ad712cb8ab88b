/*
 * Shows a tip as one fitted picture or as a column of line objects, and keeps only one of the two
 * active. For a picture, SetupImage does everything. For a text, the caller breaks it with Lines,
 * creates that many objects with CreateMessageLines, fills them, and finally calls SetupTextTip.
 * The hidden label _measure supplies both the line breaks and the width of the line objects, so
 * Lines comes first.
 */
using System.Numerics;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>One tip: a picture, or lines of text.</summary>
public sealed class TipsView : BaseView
{
    const float LineHeight = 56;

    static readonly ObjectTemplate _line = ObjectTemplate.Of<MessageLineItemPresenter>();

    readonly Image _tipImage = new() { TakesHits = false };
    readonly ClipBox _pictureEdge = new() { Radius = 26 };
    readonly VerticalGroup _textTipObj = Ui.Column().Named("Lines");

    /// <summary>Lays out texts, and is never visible.</summary>
    readonly Label _measure = Ui.Text(Type.Question);
    string _currentAssetName = "";

    public TipsView()
    {
        Place.Stretch();
        _textTipObj.Spacing = 0;
        _textTipObj.Place.Stretch();
        // The picture's size is computed, not stretched, so it must be fitted again whenever the
        // room changes.
        Place.Resized += FitPicture;
        _tipImage.Place.Stretch();
        this.Put(_pictureEdge.Put(_tipImage.Hidden()), _textTipObj);
    }

    /// <summary>The room that a text leaves free below itself. Pictures ignore it.</summary>
    public float RoomBelowText
    {
        set => _textTipObj.Place.Stretch(0, value, 0, 0);
    }

    public async Task SetupImage(string assetName)
    {
        await SetImage(_tipImage, assetName, cancellation: Gone);
        if (IsGone)
            return;
        // The old asset is released only after the new one has loaded, and not if both are the
        // same.
        if (_currentAssetName.Length > 0 && _currentAssetName != assetName)
            ReleaseAsset(_currentAssetName);
        _currentAssetName = assetName;
        FitPicture();
        (_tipImage.Object.Active, _textTipObj.Object.Active) = (true, false);
    }

    /// <summary>Makes the picture as large as possible without cropping it.</summary>
    void FitPicture()
    {
        // Without a loaded sprite of real size there is nothing to fit, and a width or height of
        // zero would break the division.
        if (_tipImage.Sprite?.NativeSize is not { Width: > 1, Height: > 1 } size)
            return;
        var room = Place.Size;
        // The tighter side decides: a 1000 by 500 picture in a room of 800 by 600 gets min(0.8,
        // 1.2) = 0.8, so 800 by 400.
        var scale = Math.Min(room.X / size.Width, room.Y / size.Height);
        _pictureEdge.Place.Size = new Vector2(size.Width, size.Height) * scale;
    }

    /// <summary>Breaks a text into lines, without empty ones. A text with tags keeps its own line breaks.</summary>
    public IReadOnlyList<string> Lines(string content)
    {
        if (content.Contains('<'))
            return content.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        _measure.Text = content;
        _measure.Place.Size = new Vector2(Math.Max(Place.Size.X, 200), 0);
        return
        [
            .. _measure
                .Layout.Lines.Select(line => content.Substring(line.FirstCharacter, line.CharacterCount).Trim('\n'))
                .Where(line => line.Length > 0),
        ];
    }

    public IReadOnlyList<SceneObject> CreateMessageLines(int lineCount)
    {
        _textTipObj.Object.DestroyAllChildren();
        // ToList matters: a lazy sequence would create new objects each time it is enumerated.
        var lines = Enumerable.Range(0, lineCount).Select(_ => vInstantiate(_line, _textTipObj)).ToList();
        foreach (var line in lines)
            line.Get<MessageLineItemPresenter>()!.SetSize(_measure.Place.Size.X, LineHeight);
        return lines;
    }

    public void SetupTextTip() => (_tipImage.Object.Active, _textTipObj.Object.Active) = (false, true);
}
