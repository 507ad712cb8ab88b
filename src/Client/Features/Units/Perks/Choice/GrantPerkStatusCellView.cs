/*
 * Draws a perk as a plate with rarity image, text, sparks and a shine. The plate and its sparks
 * sit in _body, which can be switched off while the cell keeps its fixed size. The shine is a
 * sibling of _body, so it can show before the plate does and can move to another parent.
 * Initialize sets what depends on the perk, and the other setters then switch the parts one by
 * one.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A plate with a perk's rarity and effect. It keeps its space while it is hidden.</summary>
public sealed class GrantPerkStatusCellView : BaseView
{
    /// <summary>
    /// Names both the clip and its animator state, and GrantPerkStatusCellPresenter plays the state
    /// by it.
    /// </summary>
    public const string GetState = "PerkSelectGet";
    public const float Width = 880;
    public const float Height = 116;

    [Inject]
    readonly PerkGrantShareAssets _perkGrantShareAssets;

    readonly Label _statusText = Ui.Text(Type.Heading with { Size = 32, Wrap = true }, align: TextAlign.MiddleLeft);
    readonly Image _cellImage = new();
    readonly Image _rarityImage = new Image { TakesHits = false }.Sized(120, 60);
    readonly Sticker _selectObj = SelectMark.Make(60);
    /// <summary>
    /// Draws nothing until Initialize supplies a drawing for the rarity.
    /// </summary>
    readonly Sticker _shineObjParent = new Sticker("no shine", static (_, _) => { }, 48).Sized(Width, Height);
    readonly ParticleSystem _sparks = PerkLooks.Sparks(0, new(Width, Height), [SKColors.White]);
    readonly CustomButton _selectButton;
    readonly SceneObject _body;

    public GrantPerkStatusCellView()
    {
        _selectButton = Ui.Touchable(_cellImage);
        _selectObj.Place.Pin(1, .5f).At(-32, 0);
        _cellImage.Put(
            Ui.Row(_rarityImage, _statusText.Grow().High(76)).Padded(new Padding(32, 104, 16, 16)).Placed(static p => p.Stretch()),
            _selectObj
        );
        // The sparks are inside _body, so SetActive(true) is what sets them off.
        _sparks.PlaysOnEnable = true;
        _body = Ui.Layer("Body", _cellImage.Placed(static p => p.Stretch()), _sparks);
        // The plate opens from a flat line at scale (1.2, 0), overshoots to 1.12 in height at .2,
        // and reaches its normal size at .35, after which the graph returns to Idle.
        var get = new Clip(GetState, .35f).Scale(
            "",
            new Frame<Vector2>(0, new(1.2f, 0), Ease.OutQuad),
            new(.2f, new(.98f, 1.12f)),
            new(.35f, Vector2.One)
        );
        Animator = _body.Add(new Animator(AnimatorGraph.Of(new("Idle"), new(GetState, get, "Idle"))));
        this.Put(_shineObjParent, _body).Sized(Width, Height);
    }

    public Animator Animator { get; }
    public Observable<Unit> SelectButtonObservable => _selectButton.Clicked;

    public void Initialize(string statusDescription, int rarity, bool buttonActive)
    {
        _statusText.Text = statusDescription;
        _statusText.Color = PerkGrantShareAssets.GetPerkRarityTextColor(rarity);
        _selectButton.Enabled = buttonActive;
        _cellImage.Sprite = _perkGrantShareAssets.GetPerkRarityPlateSprite(rarity);
        _rarityImage.Sprite = _perkGrantShareAssets.GetPerkRaritySprite(rarity);
        _shineObjParent.Show((rarity, "perk shine"), (c, r) => DrawShine(c, r, rarity));
        // The burst grows with the rarity: 8 sparks for 1, 24 for 3.
        _sparks.Style = _sparks.Style with { Burst = 8 * rarity, Colors = PerkLooks.Foil(rarity) };
        _sparks.Object.Active = buttonActive;
        SelectIconActive(false);
    }

    public void SelectIconActive(bool isActive) => _selectObj.Object.Active = isActive;

    public void SetShineActive(bool isActive) => _shineObjParent.Object.Active = isActive;

    public void SetShineParent(SceneObject parentObj)
    {
        // The layout must be up to date first: keepWorld preserves the shine's current world
        // position, so a stale one would be carried over to the new parent.
        Stage.Arrange(parentObj.Parent!);
        _shineObjParent.Object.SetParent(parentObj, keepWorld: true);
    }

    public void SetActive(bool isActive) => _body.Active = isActive;

    static void DrawShine(SKCanvas c, SKRect r, int rarity)
    {
        using var paint = Ink.Across(r, [.. PerkLooks.Foil(rarity).Select(static color => color.Deep(.08f))]);
        // Both blur and outline grow with the rarity. Rarity 1 gives a blur of 8 and an outline of
        // -6, inside the plate; rarity 3 gives 12 and 2, slightly outside it.
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6 + 2 * rarity);
        c.DrawPath(Shape.Round(r.Grow(4 * rarity - 10), r.Height / 2), paint);
    }
}
