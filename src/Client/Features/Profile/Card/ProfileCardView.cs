using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The card with its background and decorations, on the bag that it came in.</summary>
public sealed class ProfileCardView : BaseView
{
    const float Edge = 10;

    /// <summary>The images that show one of a background's pictures.</summary>
    sealed record Slot(Func<ProfileBackgroundMaster, string> NameIn, params Image[] Images)
    {
        public string Shown { get; set; } = "";
    }

    readonly Image _backgroundImage = Sheet();
    readonly Image _backgroundPackageImage = Sheet();
    readonly Image _backgroundOpenPackageImage = Sheet();
    readonly Image _backgroundMaskImage = Sheet();
    readonly Image _backgroundOutlineImage = Sheet();
    readonly GrayOutImage _backgroundGrayOutImage = new() { Intensity = .2f };
    readonly SceneObject _decorationParent = Ui.Layer("Decorations");
    readonly SceneObject _decorationUnMaskParent = Ui.Layer("Selected");
    readonly Slot[] _slots;

    /// <summary>The assets that updates have requested, whether or not they were shown.</summary>
    readonly HashSet<string> _requested = [];
    CancellationTokenSource? _backgroundAssetCts;
    int _updatesUnderWay;

    public ProfileCardView()
    {
        _slots =
        [
            new(static master => master.AssetName, _backgroundImage),
            new(static master => master.PackageAssetName, _backgroundPackageImage, _backgroundMaskImage),
            new(static master => master.OpenPackageAssetName, _backgroundOpenPackageImage),
            new(static master => master.OutlineAssetName, _backgroundOutlineImage),
        ];
        _backgroundOpenPackageImage.With(_backgroundGrayOutImage).Place.Stretch(-30, -26, -30, -52).LocalRotation = new(0, 0, -1.5f);
        _backgroundPackageImage.Place.Stretch(-14, -14, -14, -14);
        _backgroundMaskImage.With(MoveArea).Alpha = 0;
        var window = new ClipBox { Radius = 48 }.Placed(static p => p.Stretch(Edge, Edge, Edge, Edge));
        this.Put(
                _backgroundOpenPackageImage,
                _backgroundPackageImage,
                _backgroundMaskImage,
                window.Put(_backgroundImage, _decorationParent),
                _backgroundOutlineImage,
                _decorationUnMaskParent
            )
            .Sized(ProfileCard.Width, ProfileCard.Height);
    }

    /// <summary>The area for the centres of decorations.</summary>
    public PhysicsShapeRaycastFilter MoveArea { get; } = new() { IsAttachedObjectOnly = true };

    public bool IsLoading => _updatesUnderWay > 0;

    /// <summary>The selected decoration isn't clipped at the card's edge, so that its handles can be reached.</summary>
    public SceneObject LayerOf(bool isSelected) => isSelected ? _decorationUnMaskParent : _decorationParent;

    public void SetIsEdit(bool isEdit) => _backgroundGrayOutImage.EnableGrayOut(isEdit);

    /// <summary>All pictures change at once, and only for the latest call. One that can't be loaded stays as it was.</summary>
    public async Task UpdateBackgroundImages(ProfileBackgroundMaster? master)
    {
        if (master is null)
            return;
        var token = Tasks.Renew(ref _backgroundAssetCts, Gone).Token;
        var changed = Array.FindAll(_slots, slot => slot.NameIn(master) != slot.Shown);
        _requested.UnionWith(changed.Select(slot => slot.NameIn(master)));
        _updatesUnderWay++;
        try
        {
            var sprites = await Task.WhenAll(changed.Select(slot => LoadTextureAsset(slot.NameIn(master), cancellation: token)));
            if (token.IsCancellationRequested)
                return;
            foreach (var (slot, sprite) in changed.Zip(sprites).Where(static pair => pair.Second is not null))
            {
                slot.Shown = slot.NameIn(master);
                foreach (var image in slot.Images)
                    (image.Sprite, image.Enabled) = (sprite, true);
            }
        }
        finally
        {
            // Not earlier: a later update may be waiting for pictures that this one has loaded.
            if (--_updatesUnderWay == 0)
                ReleaseUnshown();
        }
    }

    void ReleaseUnshown()
    {
        foreach (var name in _requested.Except(_slots.Select(static slot => slot.Shown)).ToArray())
        {
            _requested.Remove(name);
            ReleaseAsset(name);
        }
    }

    static Image Sheet() => new Image { TakesHits = false, Enabled = false }.Placed(static p => p.Stretch());
}
