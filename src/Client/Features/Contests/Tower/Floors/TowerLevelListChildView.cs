/*
 * Draws one floor cell that the scrolling list refills through SetData. Each call sets all state
 * that depends on the floor, because the cell may have shown a roof, a locked floor or an empty
 * place before. The picture is the exception: it is loaded asynchronously, and only when its name
 * changes. Show then gives the same sprite to the floor and to the shadow over it.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>One floor of a tower. The cell above the last floor shows the roof, which extends into the empty cell above it.</summary>
public sealed class TowerLevelListChildView : BaseScrollItemView
{
    public const float Width = Towers.Width;
    public const float Height = Towers.FloorHeight;
    const int Tries = 3;
    const int FramesBetweenTries = 20;

    readonly Image _towerBGImage = new() { Color = SKColors.Transparent };

    /// <summary>The same picture again, as a shadow over the floor.</summary>
    readonly Image _closedObject = new() { TakesHits = false, Color = SKColors.Transparent };

    readonly CustomButton _button;
    readonly Card _levelPlateObject = Ui.Card();
    readonly Label _levelText = Ui.Text(Type.GreatNumber with { Size = 52 });
    readonly Label _levelSubText = Ui.Text(Type.Small, "階");
    readonly Sticker _lockedObject = Ui.Glyph(Sign.Lock, 60);
    readonly Sticker _clearedObject = new("tower cleared", DrawCleared);
    readonly SceneObject _content;

    /// <summary>
    /// The picture last asked for, which may still be loading or may have failed. After the last
    /// failed try, the same name doesn't start another load.
    /// </summary>
    string _bgSpriteName = "";
    /// <summary>
    /// Belongs to the load for the current name and is renewed when the name changes.
    /// </summary>
    CancellationTokenSource? _cancellationTokenSource;

    public TowerLevelListChildView()
    {
        _button = _towerBGImage.Object.Add(new CustomButton { SeTypeValue = CustomButton.SE_TYPE.SELECT });
        _button.Feedback = null;
        _levelPlateObject.Holding(Ui.Row(_levelText, _levelSubText).Gap(2), new Padding(14, 14, 4, 4)).TakesHits = false;
        _content = Ui.Layer(
            "Floor",
            _towerBGImage.Put(_closedObject.Placed(static p => p.Stretch())),
            _levelPlateObject.Spot(92, 58, 160, 84),
            _lockedObject.Spot(Width / 2 - 30, 92, 60, 60),
            _clearedObject.Spot(Width - 250, 66, 170, 66)
        );
        this.Put(_content).Sized(Width, Height);
    }

    public Observable<Unit> ButtonClickObservable => _button.Clicked;

    public void SetData(TowerListChildData data)
    {
        // A MaxLevel of 0 means no upper end: no cell is the roof and none is hidden. With a
        // MaxLevel of 50, level 50 is the roof and level 51 is left empty.
        var isTop = data.MaxLevel != 0 && data.Level == data.MaxLevel;
        var isClosed = data.Closed || !data.Selectable;
        _content.Active = data.MaxLevel == 0 || data.Level <= data.MaxLevel;
        _levelText.Text = isTop ? "最上階" : $"{data.Level}";
        _levelSubText.Object.Active = !isTop;
        _levelPlateObject.Tint =
            isClosed ? Palette.Haze
            : data.Cleared ? null
            : Palette.Gold;
        _clearedObject.Object.Active = data is { Selectable: true, Cleared: true };
        // The roof and floors that can't be selected get the shadow without the lock.
        _lockedObject.Object.Active = data is { Selectable: true, Closed: true } && !isTop;
        _closedObject.Object.Active = isClosed;
        // The roof takes taps even if it can't be selected; the presenter turns such a tap into
        // null.
        _button.Interactable = data.Selectable || isTop;
        // The negative inset makes the roof's picture two cells tall. Other floors set it back to
        // 0, since the cell may have been a roof.
        _towerBGImage.Place.Stretch(0, 0, 0, isTop ? -Height : 0);
        if (data.BgSpriteName != _bgSpriteName)
            SetTowerLoopBG(_bgSpriteName = data.BgSpriteName, Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    async Task SetTowerLoopBG(string texPath, CancellationToken token)
    {
        // Hides the previous floor's picture while the new one loads.
        Show(null);
        for (var attempt = 1; attempt <= Tries; attempt++)
        {
            var sprite = await LoadTextureAsset(texPath, cancellation: token);
            // Stops a cancelled load here, before its sprite can replace the picture of a newer
            // floor.
            token.ThrowIfCancellationRequested();
            Show(sprite);
            if (sprite is not null)
                return;
            // Spaces out the tries; a cancelled token also ends this wait.
            for (var frame = 0; frame < FramesBetweenTries; frame++)
                await Wait.NextFrame(token);
        }
    }

    /// <summary>
    /// Hides the images by colour and leaves the shadow's Active flag to SetData, so a finished
    /// load can't bring the shadow back on an open floor.
    /// </summary>
    void Show(Sprite? plate)
    {
        _towerBGImage.Sprite = _closedObject.Sprite = plate;
        _towerBGImage.Color = plate is null ? SKColors.Transparent : SKColors.White;
        _closedObject.Color = plate is null ? SKColors.Transparent : Palette.Night.Fade(.45f);
    }

    static void DrawCleared(SKCanvas c, SKRect r)
    {
        c.RotateDegrees(-8, r.MidX, r.MidY);
        c.Sticker(Shape.Round(r, 24), Ink.Down(r, Palette.Mint, Palette.MintDeep), 5, 3);
        Sign.Draw(c, Sign.Check, r.Left + 32, r.MidY, 28, SKColors.White);
        c.Text("クリア", r.MidX + 20, r.MidY, 32, SKColors.White, SKTextAlign.Center);
    }
}
