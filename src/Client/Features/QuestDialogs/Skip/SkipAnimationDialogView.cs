using System.Numerics;
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A figure that does its piece; there is nothing to press.</summary>
public sealed class SkipAnimationDialogView : DialogView
{
    readonly SceneObject _unitParent = new("Unit");
    CancellationTokenSource? _loading;

    public SkipAnimationDialogView()
    {
        _unitParent.Place.At(0, -90).Sized(0, 0);
        var window = Ui.Window(36, Ui.Backdrop(Land.Meadow, 4, .24f, .6f, .9f), _unitParent).Sized(900, 460);
        Body(window);
    }

    /// <summary>The figure only leaves by its close: the back key does nothing here.</summary>
    public override Task OnBackKey(Action action) => Task.CompletedTask;

    public void PlaySE(bool isAreaLiberation) => this.PlaySound(isAreaLiberation ? "unlock" : "swing").Forget();

    /// <summary>Where the figure stands, in the units of the great world.</summary>
    public void SetParentPos(Vector3 pos) => _unitParent.Place.At((pos.X - 50) * 20, -90 + pos.Y * 20);

    /// <returns>False when there is nobody who could move.</returns>
    public async Task<bool> PlayMotion(string assetName, string motionName)
    {
        SDDestroy();
        var token = Tasks.Renew(ref _loading, Gone).Token;
        if (assetName.Length == 0 || await LoadSpriteAnimationAsset(assetName, token) is not { } template || token.IsCancellationRequested)
            return false;
        var chip = vInstantiate(template, _unitParent).Add(new ChipController());
        chip.Place.LocalScale = new Vector3(1.8f);
        chip.Initialize();
        var isOver = false;
        chip.Play(motionName, playEndCallback: () => isOver = true);
        await Wait.Until(() => isOver, token);
        return true;
    }

    public void SDDestroy() => _unitParent.DestroyChildren();
}
