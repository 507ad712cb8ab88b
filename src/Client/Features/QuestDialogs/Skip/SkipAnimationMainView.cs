using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The place of the figure that plays between a skip and its results.</summary>
public sealed class SkipAnimationMainView : BaseView
{
    /// <summary>Places are given in the units of the great world; this one is the middle of the stage.</summary>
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
        // The dialog has a sound of its own for the motion.
        _chipController.seAudioSource.Volume = 0;
    }

    /// <summary>Without a figure it is over at once.</summary>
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
