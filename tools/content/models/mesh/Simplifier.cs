using System.Numerics;

namespace Game.Content;

/// <summary>Removes the triangles that matter least for the shape (quadric error edge collapse).</summary>
internal static class Simplifier
{
    /// <summary>The sum of squared distances to planes, as a symmetric 4 × 4 matrix.</summary>
    private struct Quadric
    {
        private double xx, xy, xz, xw, yy, yz, yw, zz, zw, ww;

        public static Quadric Plane(Vector3 normal, Vector3 point, double weight)
        {
            double x = normal.X, y = normal.Y, z = normal.Z, w = -Vector3.Dot(normal, point);
            return new()
            {
                xx = x * x * weight, xy = x * y * weight, xz = x * z * weight, xw = x * w * weight, yy = y * y * weight,
                yz = y * z * weight, yw = y * w * weight, zz = z * z * weight, zw = z * w * weight, ww = w * w * weight,
            };
        }

        public static Quadric operator +(Quadric a, Quadric b) => new()
        {
            xx = a.xx + b.xx, xy = a.xy + b.xy, xz = a.xz + b.xz, xw = a.xw + b.xw, yy = a.yy + b.yy,
            yz = a.yz + b.yz, yw = a.yw + b.yw, zz = a.zz + b.zz, zw = a.zw + b.zw, ww = a.ww + b.ww,
        };

        public readonly double Error(Vector3 p) =>
            p.X * (xx * p.X + 2 * (xy * p.Y + xz * p.Z + xw)) + p.Y * (yy * p.Y + 2 * (yz * p.Z + yw)) + p.Z * (zz * p.Z + 2 * zw) + ww;

        /// <summary>The point with the least error, when there is a single one.</summary>
        public readonly bool Best(out Vector3 p)
        {
            var det = xx * (yy * zz - yz * yz) - xy * (xy * zz - yz * xz) + xz * (xy * yz - yy * xz);
            if (Math.Abs(det) < 1e-14)
            {
                p = default;
                return false;
            }
            double x = -(xw * (yy * zz - yz * yz) - yw * (xy * zz - xz * yz) + zw * (xy * yz - xz * yy)) / det;
            double y = -(xx * (yw * zz - yz * zw) - xy * (xw * zz - xz * zw) + xz * (xw * yz - xz * yw)) / det;
            double z = -(xx * (yy * zw - yw * yz) - xy * (xy * zw - yw * xz) + xw * (xy * yz - yy * xz)) / det;
            p = new((float)x, (float)y, (float)z);
            return true;
        }
    }

    public static (List<Vector3> Points, List<(int A, int B, int C)> Faces) Reduce(List<Vector3> points, List<(int A, int B, int C)> faces, int target)
    {
        if (faces.Count <= target)
            return (points, faces);
        var at = points.ToArray();
        var face = faces.ToArray();
        var alive = new bool[face.Length];
        Array.Fill(alive, true);
        var facesOf = new List<int>[at.Length];
        for (var i = 0; i < at.Length; i++)
            facesOf[i] = new(8);
        var quadric = new Quadric[at.Length];
        for (var f = 0; f < face.Length; f++)
        {
            var (a, b, c) = face[f];
            var normal = Vector3.Cross(at[b] - at[a], at[c] - at[a]);
            var area = normal.Length();
            var q = area > 1e-12f ? Quadric.Plane(normal / area, at[a], area) : default;
            foreach (var p in (ReadOnlySpan<int>)[a, b, c])
            {
                facesOf[p].Add(f);
                quadric[p] += q;
            }
        }

        var version = new int[at.Length];
        var queue = new PriorityQueue<(int A, int B, int Version, Vector3 To), double>(face.Length * 2);
        void Offer(int a, int b)
        {
            var q = quadric[a] + quadric[b];
            var middle = (at[a] + at[b]) / 2;
            var length = Vector3.Distance(at[a], at[b]);
            if (!q.Best(out var to) || Vector3.Distance(to, middle) > length)
                to = middle;
            // The small share for length keeps flat regions evenly meshed.
            queue.Enqueue((a, b, version[a] + version[b], to), q.Error(to) + length * length * length * length * 1e-3);
        }
        foreach (var (a, b, c) in face)
        {
            if (a < b) Offer(a, b);
            if (b < c) Offer(b, c);
            if (c < a) Offer(c, a);
        }

        var mark = new int[at.Length];
        var marks = 0;
        List<int> around = new(16), others = new(16);
        var left = face.Length;
        var gone = new bool[at.Length];
        while (left > target && queue.TryDequeue(out var edge, out _))
        {
            var (a, b, seen, to) = edge;
            if (gone[a] || gone[b] || seen != version[a] + version[b] || Folds(a, b, to) || Folds(b, a, to) || !Closed(a, b))
                continue;
            at[a] = to;
            quadric[a] += quadric[b];
            gone[b] = true;
            foreach (var f in facesOf[b])
            {
                if (!alive[f])
                    continue;
                var (x, y, z) = face[f];
                if (x == a || y == a || z == a)
                {
                    alive[f] = false;
                    left--;
                    continue;
                }
                face[f] = (x == b ? a : x, y == b ? a : y, z == b ? a : z);
                facesOf[a].Add(f);
            }
            facesOf[a].RemoveAll(f => !alive[f]);
            // Versions only grow, so an edge offered earlier never matches again.
            version[a] += version[b] + 1;
            Neighbours(a, around);
            foreach (var n in around)
                Offer(a, n);
        }

        var kept = new List<Vector3>();
        var index = new Dictionary<int, int>();
        int Keep(int p)
        {
            if (!index.TryGetValue(p, out var i))
            {
                index[p] = i = kept.Count;
                kept.Add(at[p]);
            }
            return i;
        }
        var result = new List<(int, int, int)>(left);
        for (var f = 0; f < face.Length; f++)
            if (alive[f])
                result.Add((Keep(face[f].A), Keep(face[f].B), Keep(face[f].C)));
        return (kept, result);

        // Would a face around one end turn over when that end moves?
        bool Folds(int p, int other, Vector3 to)
        {
            foreach (var f in facesOf[p])
            {
                var (x, y, z) = face[f];
                if (!alive[f] || x == other || y == other || z == other)
                    continue;
                var before = Vector3.Cross(at[y] - at[x], at[z] - at[x]);
                Vector3 nx = x == p ? to : at[x], ny = y == p ? to : at[y], nz = z == p ? to : at[z];
                var after = Vector3.Cross(ny - nx, nz - nx);
                if (Vector3.Dot(before, after) <= 0.2f * before.Length() * after.Length())
                    return true;
            }
            return false;
        }

        // The surface stays closed only if the two ends share exactly two neighbours.
        bool Closed(int a, int b)
        {
            var shared = 0;
            Neighbours(b, around);
            Neighbours(a, others);
            foreach (var n in around)
                if (n != a && mark[n] == marks)
                    shared++;
            return shared == 2;
        }

        // Lists each neighbour once; afterwards all of them carry the newest mark.
        void Neighbours(int p, List<int> into)
        {
            into.Clear();
            mark[p] = ++marks;
            foreach (var f in facesOf[p])
                if (alive[f])
                {
                    Add(face[f].A);
                    Add(face[f].B);
                    Add(face[f].C);
                }

            void Add(int n)
            {
                if (mark[n] == marks)
                    return;
                mark[n] = marks;
                into.Add(n);
            }
        }
    }
}
