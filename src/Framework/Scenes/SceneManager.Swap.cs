using Mirel.Engine;
using Mirel.MVRP.Interface;
using Mirel.MVRP.View;

namespace Mirel.MVRP;

/// <summary>The change between two screens of one group.</summary>
public partial class SceneManager
{
    /// <summary>Seconds that the last picture of the old screen stays for a new one that takes long.</summary>
    const double LongestGap = .5;

    async Task Swap(ScenePrefabs target, bool addHistory, Action? assetPreloadProcess, string sceneValue)
    {
        LoadingSceneCode = target.Code;
        var data = await MakeAdditionalTransitionData(target.Code, _sceneSetting.PrevSceneCode);
        var old = ViewComponentManager.ViewComponents.ToArray();

        IEnumerable<ViewComponent> Left() => old.Where(v => !v.IsGone && !v.HideAfterOverlapping);
        await Phase<IViewComponentPrevHideTransition>(Left(), static t => t.PrevHideTransition());
        await Task.WhenAll(Left().Select(v => v.HideComponents()).ToArray());
        await Phase<IViewComponentAfterHideTransition>(Left(), static t => t.AfterHideTransition());
        // Between the old and the new there is nothing to see.
        Stage.Current.HoldPicture(LongestGap);
        var leaving = old.Where(v => !v.IsGone && !v.DestroyAfterTransition).ToArray();
        foreach (var component in leaving)
            component.Object.Destroy();
        // Objects end with their frame. What the old screen cleans up, the new one may be about to set up.
        await Wait.Until(() => leaving.All(static v => v.IsGone));

        assetPreloadProcess?.Invoke();
        await PreSceneTransition();

        var shown = Make(target.BGPrefabs, SceneParent.BGCanvas)
            .Concat(Make(target.WorldPrefabs, SceneParent.WorldCamera))
            .Concat(Make(target.UIPrefabs, SceneParent.UICanvas))
            .ToArray();
        var animators = MakeAdditionalTransitionComponents(data);
        // What stays until the new screen lies over it.
        var overlapped = old.Where(v => !v.IsGone && v.HideAfterOverlapping).ToArray();
        await Phase<IViewComponentPrevHideTransition>(overlapped, static t => t.PrevHideTransition());
        await InitAdditionalTransitionComponents(animators);
        await Phase<IViewComponentPrevShowTransition>(shown, static t => t.PrevShowTransition());
        await Stage.Current.Rehearse();
        Stage.Current.ReleasePicture();

        if (addHistory)
            AddSceneHistory(sceneValue);
        (ActiveSceneCode, LoadingSceneCode) = (target.Code, "");
        await Task.WhenAll(shown.Select(v => v.ShowComponents()));
        await StartAdditionalTransitionComponents(animators);
        EndPreTransitionAnimation = true;
        await Phase<IViewComponentAfterShowTransition>(shown, static t => t.AfterShowTransition());

        await Task.WhenAll(old.Where(v => !v.IsGone && v.HideAfterOverlapping).Select(v => v.HideComponents()).ToArray());
        await Phase<IViewComponentAfterHideTransition>(overlapped, static t => t.AfterHideTransition());
        foreach (var component in old.Where(v => !v.IsGone && v.DestroyAfterTransition))
            component.Object.Destroy();
    }

    static IEnumerable<ViewComponent> Make(List<ObjectTemplate> templates, SceneParent under) =>
        templates.Select(t => Make(t, GetSceneParentObj(under) ?? throw new InvalidOperationException($"The scene has no {under}.")));

    /// <summary>Puts a part of a screen into the scene. One without a view component just comes and goes.</summary>
    protected static ViewComponent Make(ObjectTemplate template, SceneObject parent)
    {
        var copy = template.Copy(parent);
        copy.Name = template.Name;
        return copy.Get<ViewComponent>() ?? copy.Add(new ViewComponent());
    }

    /// <summary>Runs one step of a change on all who take part, together.</summary>
    static Task Phase<T>(IEnumerable<ViewComponent> components, Func<T, Task> run)
        where T : class =>
        Task.WhenAll(components.Where(v => !v.IsGone).SelectMany(v => v.Object.GetAllInChildren<T>()).Select(run).ToArray());

    // --- extra animations

    async Task<List<PreTransitionData>> MakeAdditionalTransitionData(string nextSceneCode, string prevSceneCode)
    {
        var data = new List<PreTransitionData>();
        foreach (var script in _preTransitionScripts.GetValueOrDefault(nextSceneCode, []))
            if (await script.Run(SceneCodeStringToEnum(prevSceneCode)) is { } one)
                data.Add(one);
        return data;
    }

    /// <summary>They only adorn the change: one without an animator is left out and named in the log.</summary>
    static TransitionAnimator[] MakeAdditionalTransitionComponents(List<PreTransitionData> data)
    {
        var animators = new List<TransitionAnimator>();
        foreach (var one in data)
        foreach (var template in one.Prefabs)
        {
            var copy = template.Copy(GetSceneParentObj(SceneParent.UICanvas));
            copy.Name = template.Name;
            if (copy.Get<TransitionAnimator>() is { } animator)
            {
                if (one.SceneCode == SceneCodes.EventMap)
                    animator.SetDataObject(one.DataObject);
                animators.Add(animator);
            }
            else
            {
                Log.Error($"{template.Name} has no transition animator.");
                copy.Destroy();
            }
        }
        return [.. animators];
    }

    static Task InitAdditionalTransitionComponents(TransitionAnimator[] animators) => Task.WhenAll(animators.Select(a => a.Init()));

    /// <summary>The one in front plays first.</summary>
    static async Task StartAdditionalTransitionComponents(TransitionAnimator[] animators)
    {
        foreach (var animator in animators.Reverse())
            await animator.StartAnimation();
    }
}
