/*
 * Lays out a gacha's picture and its row of draw buttons, and plays the opening animation over
 * them. The buttons are replaced whenever CreateGachaButtons runs, so their taps go through one
 * signal that stays the same for subscribers. PlayOpenAnimation returns when the clip has ended,
 * while its scene object still fades out on its own.
 */
using System.Globalization;
using Tarvo.Art;
using Tarvo.Data.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The picture of an item gacha above its draws. A click outside closes the dialog.</summary>
public sealed class ItemGachaDialogView : DialogView
{
    const string _dayFormat = "〜yyyy/MM/dd HH:mm";

    readonly Panel _panel;
    readonly Image _bgImage = new() { AlphaHitThreshold = 1 };
    readonly Sticker _box = Ui.Motif("lots", 230);
    readonly Label _remainTimeTMpro = Ui.Text(Type.OnPicture, align: TextAlign.MiddleRight);
    readonly HorizontalGroup _gachaButtonParent = Ui.Row();
    readonly CustomButton _outOfDialogCloseButton = new OutsideButton();
    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se };
    /// <summary>
    /// Lets a subscriber keep one subscription while the buttons behind it come and go.
    /// </summary>
    readonly Signal<string> _gachaButtonTapped = new();

    public ItemGachaDialogView()
    {
        _bgImage.Place.Stretch();
        _box.Place.At(230, 0);
        _remainTimeTMpro.Place.Pin(1, 0).At(-24, 14).Sized(500, 40);
        var window = Ui.Window(
            30,
            _bgImage,
            Ui.Figure(Cast.Pukuri, 170).Placed(static p => p.At(20, -130)).Breathing(),
            _box,
            _remainTimeTMpro
        );
        window.Spot(64, 68, 872, 400);
        (_gachaButtonParent.Spacing, _gachaButtonParent.ControlWidth, _gachaButtonParent.ControlHeight) = (24, false, false);
        // Two buttons of 440 with the gap of 24 take 904 of these 920. A third wouldn't fit.
        _gachaButtonParent.Spot(40, 496, 920, ItemGachaButtonView.Height);
        _panel = Ui.Panel(" ", window, _gachaButtonParent).Sized(1000, 716);
        // Above the middle, so that the results' OK button isn't over a draw button, where one click too many would pay again.
        _panel.Place.Pin(.5f, .82f);
        // Keeps clicks on the panel from reaching the close button that lies behind it.
        _panel.TakesHits = true;
        var wayOut = Ui.Text(Type.Tag with { Size = 26 }, "まわりをクリックすると、閉じます")
            .Placed(static p => p.Pin(.5f, 0).At(0, -68).Sized(800, 44));
        // Goes in before the panel, so that it lies below it and only gets the clicks beside it.
        this.Put(_outOfDialogCloseButton);
        Body(_panel.Put(wayOut));
        this.With(_audioSource);
    }

    public Observable<Unit> CloseButtonObservable => _outOfDialogCloseButton.Clicked;

    /// <summary>Sends the code of each tapped button.</summary>
    public Observable<string> GachaButtonObservable => _gachaButtonTapped;

    public void Initialize(GachaMaster gachaMaster)
    {
        _panel.Title = gachaMaster.Name;
        // The invariant culture keeps "/" and ":" as written, since other cultures may replace
        // them with their own separators. A gacha without an end shows no time.
        _remainTimeTMpro.Text = gachaMaster.EndAt?.ToString(_dayFormat, CultureInfo.InvariantCulture) ?? "";
    }

    public void SetBackTexture(string bgAssetName) => SetImage(_bgImage, bgAssetName).Forget();

    public void CreateGachaButtons(IEnumerable<ItemGachaButtonData> buttonDatas)
    {
        // Removes the buttons of the previous call, which would otherwise stay beside the new ones
        // with outdated prices.
        _gachaButtonParent.Object.DestroyAllChildren();
        foreach (var data in buttonDatas)
        {
            var button = vInstantiate(ObjectTemplate.Of<ItemGachaButtonView>(), _gachaButtonParent).Get<ItemGachaButtonView>()!;
            button.Initialize(data);
            button.GachaButtonObservable.Subscribe(_gachaButtonTapped.Send);
        }
    }

    /// <summary>Plays the animation and the sound that the result names. Skips missing ones.</summary>
    public async Task PlayOpenAnimation(string animAssetName, string seAssetName)
    {
        // Loaded before the animation appears, so that the sound can start together with it. A
        // missing sound doesn't stop the animation.
        var sound = await CheckAsset<AudioClip>(seAssetName) ? await LoadAudioAsset(seAssetName) : null;
        if (!await CheckAsset<ObjectTemplate>(animAssetName) || await LoadPrefabAsset(animAssetName) is not { } template)
        {
            Log.Warning($"指定されたアニメーションAssetがないためガチャ演出をスキップします[{animAssetName}.prefab]");
            return;
        }
        var show = vInstantiate(template, Object);
        try
        {
            if (show.GetInChildren<ClipPlayer>() is not { } player)
            {
                Log.Warning("AnimationComponentが取得できませんでした");
                return;
            }
            player.Play();
            if (sound is null)
                Log.Warning($"指定されたSEが取得できませんでした[{seAssetName}.prefab]");
            else
                _audioSource.PlayOneShot(sound);
            // Ends early if this view goes away, as a clip that no longer plays to its end would
            // keep the caller waiting.
            await Wait.While(() => player.IsPlaying, Gone);
        }
        finally
        {
            // In the finally block, so that the animation's object is also removed when it has no
            // player or the wait is cancelled. Not awaited, so the caller can open the next dialog
            // during the fade.
            FadeOut(show).Forget();
        }
    }

    /// <summary>Fades out while the next dialog darkens the screen, so that it doesn't light up in between.</summary>
    static async Task FadeOut(SceneObject show)
    {
        var all = show.Get<CanvasGroup>() ?? show.Add(new CanvasGroup());
        // The fading object still covers the screen and would otherwise catch clicks meant for the
        // next dialog.
        all.BlocksHits = false;
        await all.FadeTo(0, AnimationDuration).Unscaled().With(all);
        show.Destroy();
    }
}
