/*
 * Builds the layers of the cut-in once in the constructor and swaps their sprites later through
 * LoadAsset. Each picture is paired with a tinted, slightly lowered copy that serves as its
 * shadow, and both get the same sprite. The seal slots are created and placed here, while the
 * presenter fills them through SealPresenters.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>The cut-in of a special ability: the unit on a band, and the ability's name. The screen's animator moves them.</summary>
public sealed class CutInEffectView : BaseView
{
    static readonly SKColorF _shadow = new(.14f, .12f, .28f, .5f);

    readonly Image _unitImage = Picture(2112, 704).With(new SpansWindow());
    readonly Image _unitShadowImage = Picture(2112, 704).With(new SpansWindow());
    readonly Image _abilityNameImage = Picture(1080, 180);
    readonly Image _abilityNameShadowImage = Picture(1080, 180);

    public CutInEffectView()
    {
        Place.Stretch();
        var shade = new Image { Color = Palette.Night.Fade(.62f), TakesHits = false }.Named("Shade");
        shade.Place.Stretch();
        (_unitShadowImage.Color, _abilityNameShadowImage.Color) = (_shadow, _shadow);
        _unitShadowImage.Place.At(0, -16);
        _abilityNameShadowImage.Place.At(0, -10);
        var seals = new SceneObject("Seals");
        // The slots are 196 apart, so the five of them sit at x = 0, 196, 392, 588 and 784.
        for (var i = 0; i < SealPresenters.Length; i++)
            seals.Put(SealPresenters[i].Placed(p => p.At(i * 196, 0)));
        Object.Put(
            shade,
            new SceneObject("Unit").Put(_unitShadowImage, _unitImage),
            new SceneObject("Name").Put(_abilityNameShadowImage, _abilityNameImage),
            seals
        );
    }

    static Image Picture(float width, float height) => new Image { TakesHits = false }.Sized(width, height);

    public SealPresenter[] SealPresenters { get; } = [new(150), new(150), new(150), new(150), new(150)];

    /// <summary>
    /// Both loads run side by side, and the task ends when both are done.
    /// </summary>
    public Task LoadAsset(string unitSpecialCutinName, string abilitySpecialCutinName) =>
        Task.WhenAll(LoadUnitAsset(unitSpecialCutinName), LoadAbilityAsset(abilitySpecialCutinName));

    Task LoadUnitAsset(string address) => Load(address, _unitImage, _unitShadowImage);

    Task LoadAbilityAsset(string address) => Load(address, _abilityNameImage, _abilityNameShadowImage);

    async Task Load(string address, params Image[] images)
    {
        // An empty address skips the load and gives no sprite, which disables both images, so the
        // picture of an earlier cut-in doesn't stay on screen.
        var sprite = address.Length > 0 ? await LoadTextureAsset(address) : null;
        foreach (var image in images)
            (image.Sprite, image.Enabled) = (sprite, sprite is not null);
    }
}
