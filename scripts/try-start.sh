#!/usr/bin/env bash
# `npm start` must bring up a client that answers.
set -euo pipefail
port=${PORT:-8899}
log=$(mktemp)

PORT=$port setsid npm start >"$log" 2>&1 &
start=$!
trap 'kill -- -$start 2>/dev/null || true; rm -f "$log"' EXIT

for _ in $(seq 120); do
  if curl -fsS "http://localhost:$port/" 2>/dev/null | grep -q 'id="root"'; then
    echo "npm start answers at port $port."
    exit 0
  fi
  kill -0 "$start" 2>/dev/null || break
  sleep 1
done
cat "$log"
echo "npm start does not answer." >&2
exit 1
