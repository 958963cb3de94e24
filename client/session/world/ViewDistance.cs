namespace Game.Client;

/// <summary>Tells the server how far the player sees, so that it sends no more than that.</summary>
internal sealed class ViewDistance(Session session)
{
    private float sent = -1;

    public void SendAnew()
    {
        sent = -1;
        Send();
    }

    public async void Send()
    {
        if (session is not { InWorld: true, Net: { } net, Scene.DayNight: { } view } || view.EntityReach == sent)
            return;
        sent = view.EntityReach;
        try
        {
            await net.SetViewDistanceAsync(sent);
        }
        catch (Exception exception)
        {
            // Whoever comes back after a lost line sends it anew.
            if (session.IsConnected)
                session.Log.Warn("View distance: " + Failure.Text(exception));
        }
    }
}
