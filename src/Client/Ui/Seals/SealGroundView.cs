using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The ground behind a seal's picture. It shows the one that was requested last, and releases the one before.</summary>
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

    /// <summary>The width of a ground; 0 for its original one, which is for a seal that fills the screen.</summary>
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

    /// <param name="name">Empty for a seal without a ground.</param>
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
        // The seal is also shown without its ground.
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

    /// <summary>If the player doesn't have the seal, its ground is grey and doesn't move.</summary>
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
