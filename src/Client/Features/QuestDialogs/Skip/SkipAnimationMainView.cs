using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The place of the figure that moves between a skip and its results.</summary>
public sealed class SkipAnimationMainView : BaseView
{
    /// <summary>The middle of the stage. Positions are in world units.</summary>
    static readonly Vector3 DEFAULT_POS = new(50, 0, -1);

    const float PixelsPerUnit = 20;

    readonly SceneObject _unitParent = new("Unit");
    ChipController? _chipController;

    public SkipAnimationMainView() => this.Put(_unitParent).Sized(0, 0);

    public void SetParentPos(Vector3 pos) => _unitParent.Place.At((pos.X - DEFAULT_POS.X) * PixelsPerUnit, pos.Y * PixelsPerUnit);

    public async Task CreateSD(string assetName)
    {
        if (await LoadSpriteAnimationAsset(assetName, Gone) is not { } template || IsGone)
            return;
        _chipController = vInstantiate(template, _unitParent).Add(new ChipController());
        _chipController.Place.LocalScale = new Vector3(1.8f);
        _chipController.Initialize();
        // The dialog has its own sound for the motion.
        _chipController.seAudioSource.Volume = 0;
    }

    /// <summary>Completes at once if there is no figure.</summary>
    public async Task PlayMotion(string motionName)
    {
        var isOver = _chipController is null;
        _chipController?.Play(motionName, playEndCallback: () => isOver = true);
        await Wait.Until(() => isOver, Gone);
    }

    public void SDDestroy()
    {
        _unitParent.DestroyAllChildren();
        _chipController = null;
        SetParentPos(DEFAULT_POS);
    }
}
