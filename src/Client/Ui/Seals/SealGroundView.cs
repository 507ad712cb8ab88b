using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Where the ground of a seal shines, behind its picture. It shows the one that was asked for last, and gives back the one before.</summary>
public sealed class SealGroundView : BaseView
{
    string _name = "";
    bool _isOwned = true;
    CancellationTokenSource? _loading;

    /// <param name="size">See <see cref="Size"/>.</param>
    public SealGroundView(float size = 0)
    {
        Size = size;
        Object.Name = "Ground";
    }

    /// <summary>How wide a ground shines; 0: as it was made, for a seal that fills the screen.</summary>
    public float Size
    {
        get;
        set
        {
            field = value;
            foreach (var ground in Object.Children)
                Fit(ground);
        }
    }

    /// <param name="name">None for a seal without a ground.</param>
    /// <param name="isOwned">See <see cref="SetOwned"/>.</param>
    public async Task Show(string name, bool isOwned = true)
    {
        SetOwned(isOwned);
        if (name == _name)
            return;
        Clear();
        _name = name;
        if (name.Length == 0)
            return;
        var token = Tasks.Renew(ref _loading, Gone).Token;
        // A missing ground is no harm to the seal.
        if (await LoadPrefabAsset(name, token) is not { } template || token.IsCancellationRequested)
            return;
        Fit(vInstantiate(template, Object));
        SetOwned(_isOwned);
    }

    public void Clear()
    {
        _loading?.Cancel();
        Object.DestroyAllChildren();
        ReleaseAsset(_name);
        _name = "";
    }

    /// <summary>The ground of a seal which the player lacks is grey and stands still.</summary>
    public void SetOwned(bool isOwned)
    {
        _isOwned = isOwned;
        SealGround.SetOwned(Object, isOwned);
    }

    void Fit(SceneObject ground)
    {
        if (Size > 0)
            SealGround.Fit(ground, Size);
    }
}
