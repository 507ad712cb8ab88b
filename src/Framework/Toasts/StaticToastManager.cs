/*
 * Queues notices and shows them one by one under ToastParentTransform. ShowToast appends to the
 * queue, OnChangedPrefabCollection copies the template of the first entry and starts its
 * presenter, and OnDisableToast removes that entry and starts the next. The entry on show stays at
 * the head of the queue until it ends, so the count and the check for duplicates include it.
 */
using Mirel.Engine;
using Mirel.MVRP.Interface;
using Mirel.MVRP.Model;

namespace Mirel.MVRP;

/// <summary>Shows notices one at a time, first come, first served. It outlives all scenes.</summary>
public class StaticToastManager : Component
{
    public enum ToastType
    {
        SingleTextInformation,
    }

    sealed record DisplayToastPrefabModelPair(int Index, ObjectTemplate Template, ToastModel Model);

    sealed class Holder
    {
        public StaticToastManager? Instance;
    }

    readonly List<DisplayToastPrefabModelPair> _queue = [];
    DisplayToastPrefabModelPair? _current;
    int _currentIndex;

    public static StaticToastManager? I => Stage.Current.Shared.Get<Holder>().Instance;

    /// <summary>The parent of the notices.</summary>
    public SceneObject? ToastParentTransform { get; set; }
    public Dictionary<ToastType, ObjectTemplate> ToastPrefabList { get; } = [];

    /// <summary>Notices that are showing or waiting.</summary>
    public int Count => _queue.Count;

    protected override void OnCreated()
    {
        var holder = Stage.Current.Shared.Get<Holder>();
        if (holder.Instance is { IsGone: false } other && other != this)
        {
            Object.Destroy();
            return;
        }
        holder.Instance = this;
        Object.Keep();
    }

    public static void ShowToast(ToastType toastType, IReadOnlyList<ToastModel> toastModels)
    {
        if (I is not { IsGone: false } manager)
        {
            Log.Error("StaticToastManager is not initialize");
            return;
        }
        if (!manager.ToastPrefabList.TryGetValue(toastType, out var template))
            return;
        // Each model is checked against the queue as it stands by then, so of two models with
        // CallObjectID 7 in one list, the second is dropped.
        foreach (var model in toastModels)
            if (model.CallObjectID == -1 || !manager._queue.Exists(p => p.Model.CallObjectID == model.CallObjectID))
            {
                manager._queue.Add(new(++manager._currentIndex, template, model));
                manager.OnChangedPrefabCollection();
            }
    }

    void OnChangedPrefabCollection()
    {
        // While the head is already on show, a new notice only waits in the queue.
        if (_queue.Count == 0 || _current == _queue[0])
            return;
        var pair = _current = _queue[0];
        var toast = pair.Template.Copy(ToastParentTransform);
        // A notice that is destroyed before it calls back mustn't keep the others waiting.
        toast.Gone.Register(() => OnDisableToast(pair.Index));
        toast.GetInChildren<IToastPresenter>(inactive: true)!.Initialize(pair.Model, pair.Index, OnDisableToast);
    }

    void OnDisableToast(int index)
    {
        // A notice can report its end twice, through its callback and through Gone. If 3 has ended
        // and 4 is current, the second report of 3 doesn't match and can't remove 4.
        if (_current?.Index != index || IsGone)
            return;
        _queue.Remove(_current);
        _current = null;
        OnChangedPrefabCollection();
    }
}
