/*
 * Plans local notifications when the village is entered, and asks for a store review once a
 * certain building stands. The two entities don't work together: one acts on Enter, the other
 * waits for an event from Init on. Both fetch their service from Architecture and do nothing when
 * there is none.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Reminds the player of his village each evening, and of side villages when they open. On a desktop nobody hears it.</summary>
public sealed class SONotificationManager : SOEntity
{
    const int Daily = 0, FirstEvent = 1000, Evening = 20;

    public override void Enter()
    {
        base.Enter();
        if (!Outside.IsHeard || Architecture.Instance.GetService<ILocalNotificationService>() is not { } service) return;
        // Has to come before anything is sent, since ClearAll would take the new reminders with
        // it.
        if (DataManager.Live.Local.IsFirstNotification)
        {
            DataManager.Live.Local.SetFirstNotification(false);
            service.ClearAll();
        }
        var now = DateTimeManager.Now;
        // At 18:30 the reminder is set for 20:00 today; at 20:00 sharp or later, for tomorrow.
        var evening = now.Date.AddHours(Evening);
        service.SendNotification(new(Daily, Localisation.Get("Notification/Title_Map"), Localisation.Get("Notification/Text_Map", Localisation.Get($"Name_Village/{DataManager.Save.Map.Id}")),
            evening > now ? evening : evening.AddDays(1), TimeSpan.FromDays(1), "Daily"));
        if (DataManager.Save.RemoteEvent.Data is { Status: RemoteEventStatus.ComingSoon or RemoteEventStatus.Ready, Type: not RemoteEventType.None } next)
            service.SendNotification(new(FirstEvent, Localisation.Get($"Notification/Title_Event_Start_{next.Type}"),
                Localisation.Get($"Notification/Text_Event_Start_{next.Type}"), next.ReadyTime.ToLocalTime(), TimeSpan.Zero, $"{next.Type}"));
    }
}

/// <summary>Asks for a review in the store when the hay boy has his meadow.</summary>
public sealed class SOReview : SOEntity
{
    Event<int> evtBuildDoneConstruction = null!;

    public override void Init()
    {
        base.Init();
        Hear(evtBuildDoneConstruction, id =>
        {
            // An id that the map doesn't know gives null and asks for nothing.
            if (DataManager.Base.Map.Data.Construction.GetValueOrDefault(id)?.Type == ConstructionType.GrassCutter) Architecture.Instance.GetService<IReviewService>()?.RequestReview();
        });
    }
}
